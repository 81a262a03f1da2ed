import { Entity } from '@/framework/records/Entity';
import { DialContentSetting } from './DialContentSetting';

/** What stands at one place of a dial. */
export class DialPosition extends Entity {
  position = '';
  func = '';
  positionName = '';
  funcName = '';
}

/** A face of the device's screen. */
export class DialDetail extends Entity {
  name = '';
  coverUrl = '';
  positions: DialPosition[] = [];
  /** Only flash-learning dials have them. */
  settings: DialContentSetting[] = [];

  protected override complete(): void {
    this.positions = DialPosition.entitysWithArray(this.positions);
    this.settings = DialContentSetting.entitysWithArray(this.settings);
  }

  /** As the parent has put it together, whatever the server has added. */
  isSameAs(other: DialDetail): boolean {
    const contentsOf = ({ name, positions, settings }: DialDetail): string => {
      const shown = settings.filter(({ isOpen }) => isOpen);
      return JSON.stringify([
        name,
        positions.map(({ position, func }) => [position, func]),
        shown.map(({ dialId, count, tagIds, favoritePushIds }) => [dialId, count, tagIds, favoritePushIds ?? null]),
      ]);
    };
    return contentsOf(this) === contentsOf(other);
  }

  toBody(): object {
    const { name, positions, settings } = this;
    return {
      name,
      positions: positions.map(({ original: _original, ...fields }) => fields),
      settings: settings.map((setting) => setting.toBody()),
    };
  }
}

/** The places that every dial has, and what can be put there. */
export class DialPlaces extends Entity {
  positions: { code: string; name: string; defaultFunc: string }[] = [];
  func: { code: string; name: string }[] = [];

  createPositions(): DialPosition[] {
    return this.positions.map(({ code, name, defaultFunc }) =>
      DialPosition.entityWithObject({
        position: code,
        positionName: name,
        func: defaultFunc,
        funcName: this.func.find((each) => each.code === defaultFunc)?.name,
      }),
    );
  }
}
