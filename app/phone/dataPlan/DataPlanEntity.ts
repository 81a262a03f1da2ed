import { Entity } from '@/framework/records/Entity';

/** A mobile operator with which the card can be registered. */
export class OperatorEntity extends Entity {
  code = '';
  name = '';
  iconUrl = '';
  /** Tells how this operator does it. */
  articleId = 0;
  iccid = '';
  isAuth = false;
}

/** The data plan of the card in the device. */
export class DataPlanEntity extends Entity {
  state = 'UN_OPEN';
  deviceName = '';
  deviceId = 0;
  deviceIcon = '';
  /** Tells how the plan is paid. */
  guideArticleId = 0;
  iccid = '';
  endDate: string | number = '';
  rightsImgUrl = '';
  authOperators: OperatorEntity[] = [];

  get isRunning(): boolean {
    return this.state === 'NORMAL';
  }

  protected override complete(): void {
    this.authOperators = OperatorEntity.entitysWithArray(this.authOperators);
  }
}
