import type { TrackAttributes } from '../host';
import { type Press, type PressDecorator, trackPress } from './trackPress';

/** Attribute names, each with the controller's property that it is read from. */
type PropertyMap<Names extends string> = Record<string, Names>;
type OneOrMore<T> = T | readonly T[];

const SHARE_TITLES = ['分享给好友', '分享给朋友圈'];

const toList = <T extends string | number>(value: OneOrMore<T> | null | undefined): readonly T[] => {
  if (value === null || value === undefined) return [];
  return typeof value === 'object' ? value : [value];
};

const isRecord = (value: unknown): value is TrackAttributes =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isPlainValue = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number';

const isGiven = (value: unknown): boolean => value !== undefined && value !== null;

const uidOf = (item: unknown): unknown => (item as { uid?: unknown } | null | undefined)?.uid;

/** The ids of the items that the controller holds in the named properties. */
function uidsOfProperties({ controller }: Press, properties: PropertyMap<string>): TrackAttributes {
  const set = Object.entries(properties).filter(([, property]) => controller[property]);
  return Object.fromEntries(set.map(([name, property]) => [name, uidOf(controller[property]) || '']));
}

/** Reports the press and the ids of what the controller shows. */
const clickTrack = <const Names extends string = never>(properties: PropertyMap<Names> = {}): PressDecorator<Names> =>
  trackPress((press) => ({ attributes: { ...press.identity, ...uidsOfProperties(press, properties) } }));

/** Also reports the id of the pressed item, the method's first argument. */
const cellTrack = <const Names extends string = never>(properties: PropertyMap<Names> = {}): PressDecorator<Names> =>
  trackPress((press) => ({
    attributes: { ...press.identity, uid: uidOf(press.args[0]) || '', ...uidsOfProperties(press, properties) },
  }));

/** Reports the picture that is downloaded. */
const downloadTack = (): PressDecorator =>
  trackPress(({ controller, identity }) => ({ attributes: { ...identity, imageUrl: controller.mUrl || '' } }));

/** Reports where to something is shared; the first argument is the share target's index. */
const shareTrack = (): PressDecorator =>
  trackPress(({ args: [index], identity }) => {
    const title = SHARE_TITLES[index as number];
    const scene = isGiven(index) ? { ...(title && { title }), id: index } : {};
    return { attributes: { ...identity, scene } };
  });

const taskPlayTrack = (): PressDecorator =>
  trackPress(({ args: [task, work], identity }) => ({
    attributes: {
      ...identity,
      taskId: task ? uidOf(task) || '' : 0,
      trackId: uidOf((work as { track?: unknown } | undefined)?.track) || 0,
    },
  }));

const tryPlayTrack = (): PressDecorator =>
  trackPress(({ args: [task], identity }) => ({ attributes: { ...identity, taskId: uidOf(task) || 0 } }));

const medalFoldTrack = (): PressDecorator =>
  trackPress(({ args: [categoryIndex, categoryTitle, isFold], identity: { traceId } }) => ({
    attributes: { traceId, categoryIndex, categoryTitle, isFold },
  }));

const recordPlayTrack = (): PressDecorator =>
  trackPress(({ args: [record, track], identity }) => ({
    attributes: { ...identity, recordId: uidOf(record) || 0, trackId: uidOf(track) || 0 },
  }));

/** Reports a pressed home card, the first argument, under the card's own module code. */
const clickHomeTrack = <const Names extends string = never>(
  properties: PropertyMap<Names> = {},
): PressDecorator<Names> =>
  trackPress((press) => {
    const { jump: _, ...card } = (press.args[0] ?? {}) as TrackAttributes;
    return {
      attributes: { ...press.identity, ...uidsOfProperties(press, properties), ...card },
      moduleCode: (card.cardCode as string) || undefined,
    };
  });

/** Reports all of the pressed item, which may name its module code. */
const itemTrack = (): PressDecorator =>
  trackPress(({ args: [item], identity }) => {
    const fields = { ...(item as TrackAttributes | undefined) };
    const moduleCode = typeof fields.m_code === 'string' ? fields.m_code || undefined : undefined;
    return { attributes: { ...fields, ...identity }, moduleCode };
  });

/** Reports properties of the controller: the fields of records, other values under the attribute's name. */
const propertyTrack = <const Names extends string>(properties: PropertyMap<Names>): PressDecorator<Names> =>
  trackPress(({ controller, identity }) => {
    const attributes = { ...identity };
    for (const [name, property] of Object.entries<string>(properties)) {
      const value = controller[property];
      if (value) Object.assign(attributes, isRecord(value) ? value : { [name]: value });
    }
    return { attributes };
  });

/** Reports arguments of the method: the fields of records, a text or number as its own name and value. */
const normalTrack = (indexes: OneOrMore<number>): PressDecorator =>
  trackPress(({ args, identity }) => {
    const attributes = { ...identity };
    for (const value of toList(indexes).map((index) => args[index])) {
      if (isRecord(value)) Object.assign(attributes, value);
      else if (isPlainValue(value)) attributes[value] = value;
    }
    return { attributes };
  });

/** Reports properties of the controller, then arguments of the method: the fields of records, others as `mInfo`. */
const highTrack = <const Names extends string = never>(
  properties?: OneOrMore<Names> | null,
  indexes?: OneOrMore<number>,
): PressDecorator<Names> =>
  trackPress(({ controller, args, identity }) => {
    const attributes = { ...identity };
    const ofController = toList<string>(properties).map((name) => controller[name]);
    const ofMethod = toList(indexes).map((index) => args[index]);
    for (const value of [...ofController, ...ofMethod]) {
      if (isPlainValue(value)) attributes.mInfo = value;
      else if (typeof value === 'object') Object.assign(attributes, value);
    }
    return { attributes };
  });

/** Reports chosen fields of one argument, as far as it has them. */
const selectTrack = (names: OneOrMore<string>, index = 0): PressDecorator =>
  trackPress(({ args, identity }) => {
    const item = (args[index] ?? {}) as TrackAttributes;
    const own = toList(names).filter((name) => Object.hasOwn(item, name));
    return { attributes: { ...identity, ...Object.fromEntries(own.map((name) => [name, item[name]])) } };
  });

/** Put before a controller's method, they report the press that the method handles. */
export const TrackDecorators = {
  clickTrack,
  cellTrack,
  downloadTack,
  shareTrack,
  taskPlayTrack,
  tryPlayTrack,
  medalFoldTrack,
  recordPlayTrack,
  clickHomeTrack,
  itemTrack,
  propertyTrack,
  normalTrack,
  highTrack,
  selectTrack,
};
