/** The server's order and its signature, as they came. */
export interface PaymentOrder {
  trade: unknown;
  signStr: unknown;
}

/** How a payment went: 0 succeeded, below 0 failed, or one of the module's result constants. */
export interface PaymentResult {
  errCode: number;
  msg?: string;
  /** What `doCheckIAPRechargeUnusual` asks for. */
  info?: { prepayId?: string | number; productId?: string | number };
}

/** A purchase in the app store that was paid and never credited. */
export interface RemainingOrder {
  productId?: string | number;
  receipt?: string;
}

/** Payments. How one went comes as `handleRechargeNotify`. */
export interface RechargePluginModule {
  readonly WX_PAY: number;
  readonly ALI_PAY: number;
  readonly IAP_PAY: number;
  readonly PayIAPRemainSuccess: number;
  readonly PayIAPRemainFailed: number;
  readonly PayIAPRemainAlready: number;
  readonly PAY_CODE_IAP_CHECK_UNUSUAL: number;
  /** A way to pay and a product, or an order of the server and null. */
  pay(payWay: number | PaymentOrder, productId: string | null): void;
  checkIAPRechargeRemainOrder(callback: (answer?: { remainOrders?: RemainingOrder[] }) => void): void;
  doIAPRechargeRemainOrder(productId: string, receipt: string): void;
  /** 0 is paid, below 0 failed; any other code is still open. */
  doCheckIAPRechargeUnusual(
    prepayId: string,
    productId: string,
    callback: (code: number, message?: string) => void,
  ): void;
}
