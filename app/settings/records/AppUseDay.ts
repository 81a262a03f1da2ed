import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** How long an app was used on one day, in seconds. */
export class AppUse extends Entity {
  name = '';
  iconUrl = '';
  duration = 0;
  /** More about it. */
  jump: JumpRecord | undefined = undefined;
}

/** Apps of one kind. */
class AppUseGroup extends Entity {
  name = '';
  apps: AppUse[] = [];

  protected override complete(): void {
    this.apps = AppUse.entitysWithArray(this.apps);
  }
}

/** How the device was used on one day. */
export class AppUseDay extends Entity {
  /** In seconds. */
  totalDuration = 0;
  groups: AppUseGroup[] = [];

  protected override complete(): void {
    this.groups = AppUseGroup.entitysWithArray(this.groups);
  }

  /** The bars of the apps are as long as their share of this. */
  get maxDuration(): number {
    return Math.max(0, ...this.groups.flatMap(({ apps }) => apps.map(({ duration }) => duration)));
  }
}
