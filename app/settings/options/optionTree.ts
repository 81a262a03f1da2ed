import type { SettingId } from '@/domain/deviceSettings/SettingId';
import type { BaseOption } from './BaseOption';
import { GroupOption } from './GroupOption';

/** The option and everything below it, each before its children. Title buttons are not part of the tree. */
export function* eachOption(root: BaseOption | undefined): Generator<BaseOption> {
  if (!root) return;
  yield root;
  if (root instanceof GroupOption) for (const child of root.children ?? []) yield* eachOption(child);
}

/** What a group draws. */
export const partsOf = (option: BaseOption): BaseOption[] =>
  option instanceof GroupOption
    ? [...(option.titleButton ? [option.titleButton] : []), ...(option.children ?? [])]
    : [];

/** A group without a title and without anything in it would only leave a gap. */
export const takesPlace = (option: BaseOption): boolean =>
  option.visible &&
  !option.isHeldBack &&
  (!(option instanceof GroupOption) || option.title !== '' || (option.children?.some(takesPlace) ?? false));

export const countRows = (root: BaseOption | undefined): number =>
  [...eachOption(root)].filter((option) => !(option instanceof GroupOption)).length;

/** The tree with no more than its first rows. */
export function firstRows<Option extends BaseOption>(root: Option, limit: number): Option {
  let left = limit;
  const take = <Each extends BaseOption>(option: Each): Each => {
    if (!(option instanceof GroupOption)) left--;
    if (!(option instanceof GroupOption) || !option.children) return option;
    const children = option.children.flatMap((child) => (left > 0 ? [take(child)] : []));
    return Object.assign(Object.create(Object.getPrototypeOf(option) as object) as Each, option, { children });
  };
  return take(root);
}

export const traverseOption = (
  root: BaseOption | undefined,
  predicate: (option: BaseOption) => boolean,
): BaseOption | undefined => {
  for (const option of eachOption(root)) if (predicate(option)) return option;
  return undefined;
};

/** Whether one of the settings is among those that wait for the device. */
export const checkWaitApply = (ids?: readonly SettingId[], waitIds?: readonly SettingId[]): boolean =>
  waitIds?.some((id) => ids?.includes(id)) ?? false;

/** Puts an option in the place of the first one with its id; answers the root to keep, or nothing when there is none. */
export function replaceOption(root: BaseOption, option: BaseOption): BaseOption | undefined {
  if (root.id === option.id) return option;
  if (!(root instanceof GroupOption)) return undefined;
  const index = root.children?.findIndex((child) => replaceOption(child, option)) ?? -1;
  if (index < 0) return undefined;
  if (root.children?.[index]?.id === option.id) root.children[index] = option;
  return root;
}
