Console.WriteLine("FiveLanes");
