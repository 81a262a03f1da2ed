/*
 * Draws the row of player buttons from one table, which also yields the type and the list of their
 * events. The controller subscribes to that list, so a new row in the table reaches it without
 * further wiring.
 */
import type { ImageName } from '@/resources/images';
import { IconBar } from '@/widgets/basic/IconBar';

/**
 * The const assertion keeps the event names as literals. Without it PlayerEvent would be any
 * string, and misspelled events would compile.
 */
const BUTTONS = [
  { event: 'onPressCollect', title: '收藏音频', picture: 'icon_controller_collect.png' },
  { event: 'onPressPlayLast', title: '上一首', picture: 'icon_controller_last.png' },
  { event: 'onPressPlayNext', title: '下一首', picture: 'icon_controller_next.png' },
  { event: 'onPressPlayRemote', title: '远程播放', picture: 'icon_controller_remote.png' },
] as const satisfies { event: string; title: string; picture: ImageName }[];

export type PlayerEvent = (typeof BUTTONS)[number]['event'];

export const PLAYER_EVENTS: readonly PlayerEvent[] = BUTTONS.map(({ event }) => event);

/** Controls for the audio that is being played. */
export const PlayerBar = ({ onPress }: { onPress: (event: PlayerEvent) => void }) => (
  <IconBar actions={BUTTONS.map(({ event, title, picture }) => [title, picture, () => onPress(event)])} />
);
