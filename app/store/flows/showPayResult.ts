import { type BaseController, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { ImageName } from '@/resources/images';

/** `unclear`: nobody knows whether it was paid. */
type PayOutcome = 'success' | 'unclear' | 'failure';

const OUTCOMES: Record<PayOutcome, { text: string; resultCode: number; image: ImageName }> = {
  success: { text: '成功', resultCode: 0, image: 'pay_result_successed.png' },
  unclear: { text: '异常', resultCode: 1, image: 'pay_result_unknow.png' },
  failure: { text: '失败', resultCode: -1, image: 'pay_result_fail.png' },
};

interface PayResultOptions {
  /** What was done. */
  what: '支付' | '充值';
  info: string;
  productId?: Id | null;
  /** The user leaves the result. The page that paid then closes, unless it `stays`. */
  onLeave?: () => void;
  stays?: boolean;
}

/** Tells how a payment went, on a page of its own. */
export function showPayResult(page: BaseController, outcome: PayOutcome, options: PayResultOptions): Promise<void> {
  const { what, info, productId, onLeave, stays = false } = options;
  const { text, resultCode, image } = OUTCOMES[outcome];
  const params = {
    title: `${what}结果`,
    result: what + text,
    info: info || (outcome === 'unclear' ? `${what}异常,请联系客服咨询问题` : ''),
    resultCode,
    image,
    productId: productId ?? 0,
    ...(stays && { isIap: true }),
    ...(onLeave && { callback: onLeave }),
  };
  return DJumpManager.doJump({ code: 'PayResult', params }, page);
}
