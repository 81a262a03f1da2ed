import { CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { type BaseController, DJumpManager } from '@/framework';

/** Opens what the coin mall sells: its description, a page of its own, or where it is paid. */
export function openCommodity(page: BaseController, service: Service, onSuccess: () => void): Promise<void> {
  const { uid = 0, attr, jump } = service;
  if (Number(attr?.publicizeId)) {
    return DJumpManager.doJump({ code: 'CommodityDetail', params: { uid, service, onSuccess } }, page);
  }
  if (jump?.code) return DJumpManager.doJump({ ...jump, params: { ...jump.params } }, page);
  const params = { uid, type: CommodityEntity.TYPE_SERVICE, onSuccess };
  return DJumpManager.doJump({ code: 'CommodityPay', params }, page);
}
