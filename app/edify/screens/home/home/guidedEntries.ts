import type { CardItem, CardRecord } from '@/widgets/cards/CardRecord';

/** The card with the ways to what can be listened to. */
const ENTRIES = 'cardStyle_2';

const NAMES: Partial<Record<string, string>> = { EDIFY_ADDLIST_COURSE: 'courses', EDIFY_ADDLIST_ALBUM: 'albums' };

/** How the novice guide calls an entry; it leads through those to courses and to albums. */
export const guidedNameOf = ({ jump }: CardItem): string | undefined =>
  jump?.code === 'EdifyAddList' ? NAMES[String(jump.params?.edifyType)] : undefined;

/** Whether the guide has something to show here. */
export function isGuidedCard({ type, ceil }: CardRecord): boolean {
  const found = new Set(ceil?.map(guidedNameOf));
  return type === ENTRIES && Object.values(NAMES).every((name) => found.has(name));
}
