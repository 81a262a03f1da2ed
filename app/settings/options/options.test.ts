/*
 * Checks how options are created, copied, compared, found and replaced. Classes build them through
 * their static `create`, small groups turn them into trees, and the helpers taken from
 * `OptionUtils` then work on those trees or on plain values. Each test makes options of its own,
 * because `replaceOption` writes into the tree that it is given.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { settingId } from '@/domain/deviceSettings/SettingId';
import { CheckableGroupOption } from './CheckableGroupOption';
import { CheckableOption } from './CheckableOption';
import { ClickableOption } from './ClickableOption';
import { DefOption, DefStyle } from './DefOption';
import { GroupOption } from './GroupOption';
import { BadgeJumpOption } from './JumpOption';
import { OptionUtils } from './OptionUtils';
import { SwitchOption } from './SwitchOption';
import { TitleButtonOption } from './TitleButtonOption';

const { toMutable, deepEqual, deepClone, traverseOption, checkWaitApply, replaceOption } = OptionUtils;

test('an option takes the fields that its class declares, and gets an id when it stands for no setting', () => {
  const row = DefOption.create({ name: '版本', id: settingId('') });
  expect(row).toMatchObject({ name: '版本', visible: true, viewStyle: new DefStyle() });
  expect([row.id, row.isCustomId()]).toEqual([expect.stringMatching(/^auto_\w+$/), false]);
  const isSwitch = SwitchOption.create({ id: OptionID.SysPlayerMainSoundBalance });
  expect([isSwitch.isCustomId(), isSwitch.clickable]).toEqual([true, false]);

  // TypeScript checks only fresh literals for surplus names, so from a variable the undeclared
  // `isChecked` gets as far as `create`, which has to drop it at run time.
  const others = { name: '', isChecked: true, key: 'mine' };
  const clickable = ClickableOption.create(others);
  expect(clickable).not.toHaveProperty('isChecked');
  expect(clickable.key).not.toBe('mine');
  expect(BadgeJumpOption.create({ count: 3 }).count).toBe(3);
  expect(TitleButtonOption.create({ waitApply: undefined }).waitApply).toBeUndefined();
  // `BaseSettingView` tells one root from another by `key` alone, so two options must not share
  // one.
  expect(new Set(Array.from({ length: 200 }, () => DefOption.create().key)).size).toBe(200);
});

test('a copy of a group is drawn anew and leaves the group alone; its JSON has no styles', () => {
  const group = GroupOption.create({ title: '声音', children: [DefOption.create({ name: '铃声' })] });
  const copy = group.newRefreshableOption();
  copy.children![0]!.value = 'changed';
  expect(copy).toBeInstanceOf(GroupOption);
  // The copied group gets a new key, which makes the view mount it afresh, while its children keep
  // theirs.
  expect([copy.key === group.key, copy.children![0]!.key === group.children![0]!.key]).toEqual([false, true]);
  expect(group.children![0]!.value).toBeUndefined();
  expect(JSON.stringify(group)).toContain('铃声');
  expect(JSON.stringify(group)).not.toContain('viewStyle');
});

test('a checkable group knows its checked options', () => {
  // No children at all answer undefined; children of which none is checked answer an empty list,
  // as in the last line.
  expect(CheckableGroupOption.create().getCheckedChilds()).toBeUndefined();
  const children = [false, true, true].map((isChecked) => CheckableOption.create({ isChecked }));
  const group = CheckableGroupOption.create({ children });
  expect([group.getCheckedChild(), group.getCheckedChilds()]).toEqual([children[1], children.slice(1)]);
  expect(CheckableGroupOption.create({ children: children.slice(0, 1) }).getCheckedChilds()).toEqual([]);
});

// Class and array-ness don't count, so `[]` equals `{}`: neither has names to compare. The number
// of names does, as `[1]` against `[1, 2]` fails although its one entry agrees.
test.each([
  [{ a: [1, { b: 2 }] }, { a: [1, { b: 2 }] }, true],
  [{ a: [1, { b: 2 }] }, { a: [1, { b: 3 }] }, false],
  [DefOption.prototype, {}, true],
  [[], {}, true],
  [[1], [1, 2], false],
  // Only the names of the first record are looked at.
  [{ x: undefined }, { y: 1 }, true],
  [{ x: undefined }, { y: undefined }, true],
  [Number.NaN, Number.NaN, false],
  ['1', 1, false],
  [null, {}, false],
])('deepEqual(%j, %j) is %s', (a, b, isEqual) => expect(deepEqual(a, b)).toBe(isEqual));

test('only read-only parts are copied to make a value changeable', () => {
  const free = { list: [1] };
  expect(toMutable(free)).toBe(free);
  const option = DefOption.create({ name: 'a', ext: Object.freeze([1]) });
  Object.freeze(option);
  const mutable = toMutable(option);
  mutable.name = 'b';
  // The push would throw if the copy still held the frozen array, so nested parts have to be
  // copied too.
  (mutable.ext as number[]).push(2);
  expect(mutable).toBeInstanceOf(DefOption);
  expect([option.name, option.ext]).toEqual(['a', [1]]);
  const convert = () => 'x';
  expect(deepClone({ convert }).convert).toBe(convert);
});

test('options are found and replaced in the tree, the first of each id', () => {
  const [first, second] = [DefOption.create(), DefOption.create()];
  const inner = GroupOption.create({ children: [first, second] });
  const root = GroupOption.create({ children: [inner] });
  // Takes the id of `second`, so it replaces that one two levels down; `inner` and `root` stay the
  // same objects.
  const next = DefOption.create({ id: second.id, name: 'next' });
  expect(replaceOption(root, next)).toBe(root);
  expect([root.children![0], inner.children![1]]).toEqual([inner, next]);
  // A new option has a generated id that isn't in the tree, so nothing is replaced.
  expect(replaceOption(root, DefOption.create())).toBeUndefined();
  // When the root itself matches there is no parent to write into, so the caller gets the new
  // option and has to keep it.
  expect(replaceOption(first, DefOption.create({ id: first.id }))).not.toBe(first);
  expect(traverseOption(root, ({ id }) => id === second.id)).toBe(next);
});

test.each([
  [[], [OptionID.SysCoreTimeGlobal], false],
  [[OptionID.SysCoreTimeGlobal], [], false],
  [[OptionID.SysCoreTimeGlobal], [OptionID.SysCoreTimeGlobal], true],
  [[OptionID.SysCoreTimeGlobal], [OptionID.SysCoreTimeWeekend], false],
])('settings %j among the waiting %j: %s', (ids, waitIds, isWaiting) =>
  expect(checkWaitApply(ids, waitIds)).toBe(isWaiting),
);
