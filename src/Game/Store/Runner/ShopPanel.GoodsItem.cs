namespace FiveLanes.Game;

public sealed partial class ShopPanel
{
    /// <summary>Sells a row of <see cref="Shopdata"/>: at once for the game's currencies, or for real money when the order is paid.</summary>
    public sealed class GoodsItem : UIElement, IPurchase
    {
        const string ShopImagesPath = "Image/ShopPanel/{0}";

        /// <summary>Goods for real money and the purchases that pay for them.</summary>
        static readonly Dictionary<int, int> Orders = new()
        {
            [31] = 4, [32] = 5, [33] = 6, [41] = 8, [42] = 9, [43] = 10, [44] = 11, [45] = 12, [46] = 14, [47] = 15, [48] = 16, [49] = 13,
        };

        int id;

        Shopdata Row => Shopdata.dataMap[id];
        bool IsForMoney => Row.costItem == RunnerProp.OldRealMoney;

        /// <summary>Called with the row when the player has got what it sells.</summary>
        public Action<int>? OnGoodBuySucess { get; set; }

        public override void OnCreate()
        {
            base.OnCreate();
            GetButton("CostBtn", Buy);
        }

        public override void OnShow()
        {
            base.OnShow();
            PurchaseManager.Instance.RegisterNotify(this);
        }

        protected override void OnDestroyed() => PurchaseManager.Instance.UnRegisterNotify(this);

        // Buying

        void Buy()
        {
            using var step = DataCenter.Instance.OneStep();
            if (!PayCost()) return;
            if (!IsForMoney) SendGoods();
            else if (Orders.TryGetValue(id, out var order)) PurchaseManager.Instance.OrderItem(order, this);
        }

        /// <summary>Takes the price, or says what is missing. Real money is taken by the order.</summary>
        public bool PayCost() => IsForMoney || RunnerPurse.Buy(Row.costItem, (int)Row.costValue);

        /// <summary>Gives what the row sells, and shows it.</summary>
        public void SendGoods()
        {
            RunnerPurse.Reward(Row.getItem);
            OnGoodBuySucess?.Invoke(id);
        }

        public void onPurchaseSuccessed(int type)
        {
            if (!Orders.TryGetValue(id, out var order) || order != type) return;
            Log.Info("Successed SendGoods");
            SendGoods();
        }

        public void onPurchaseFailed() { }

        // Looks

        public void SetUI(int goodsId)
        {
            id = goodsId;
            ShowPicture("BG", Row.baseMapId);
            ShowPicture("Content", Row.artId);
            ShowPicture("GainTitle", Row.giftTitleId);
            ShowGoods();
            GetElement<UIImage>("CostBtn/BuyImg")?.SetActive(IsForMoney);
            var (icon, price) = (GetElement<UIImage>("CostBtn/CostType"), GetElement<UIText>("CostBtn/CostValue"));
            icon?.SetActive(!IsForMoney);
            price?.SetActive(!IsForMoney);
            if (IsForMoney) return;
            icon?.SetSprit(ImagePathDef.DLCOMMONPATH, Row.costItem);
            price?.SetText((int)Row.costValue);
        }

        void ShowPicture(string place, int picture)
        {
            var image = GetElement<UIImage>(place);
            if (picture > 0) image?.SetSprit(ShopImagesPath, picture);
            image?.SetActive(picture > 0);
        }

        void ShowGoods()
        {
            var isPack = Row.type == (int)ShopPage.Gift;
            var (type, value) = (GetElement<UIImage>("GainType"), GetElement<UIText>("GainValue"));
            type?.SetActive(!isPack);
            value?.SetActive(!isPack);
            if (isPack)
            {
                RunnerPages.ShowItems(this, Row.getItem);
                return;
            }
            var (item, count) = Row.getItem.FirstOrDefault();
            type?.SetSprit(ImagePathDef.DLCOMMONPATH, item);
            value?.SetText(count);
        }
    }
}
