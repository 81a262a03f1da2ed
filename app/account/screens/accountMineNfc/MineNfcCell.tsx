/*
 * Draws one row: the picture and texts of a track, group, course or the like, beside its NFC card
 * or a button that binds one. `textsOf` turns the record into texts, `CellContent` lays them out,
 * and `MineNfcCell` adds the card, the press and the menu for a long press. What a row offers
 * depends on `type` and `hasCard`. The handlers get the whole record, and the only state kept here
 * is the place of the open menu.
 */
import { type ReactNode, useRef, useState } from 'react';
import { type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { MineNfcListEntity } from '../../records/MineNfcListEntity';
import { PopupMenu, type PopupMenuItem } from '../../widgets/PopupMenu';
import { formatCount, getNfcIdStr } from './nfcTexts';

export interface NfcCardHandlers {
  onPress: (card: MineNfcListEntity) => void;
  onPressBindNfc: (card: MineNfcListEntity) => void;
  onPressReBindNfc: (card: MineNfcListEntity) => void;
  onPressDeleteBindNfc: (card: MineNfcListEntity) => void;
}

interface MineNfcCellProps extends NfcCardHandlers {
  mineNfcListEntity: MineNfcListEntity;
  style?: StyleProp<ViewStyle>;
}

/**
 * All fields are optional, so each type fills in just what it has; `CellContent` leaves out a
 * missing detail and missing counts.
 */
interface CellTexts {
  title?: string;
  /** One line, or two where the picture leaves room for them. */
  detail?: string;
  detailLines?: number;
  /**
   * The icon is also the React key of its count, so one row must not use the same icon twice.
   */
  counts?: { icon: ImageName; text: string }[];
}

/**
 * These types get a cover 100 high instead of 80, and `menuItems` gives them no menu. Adding a
 * type here changes both.
 */
const TALL_TYPES = ['group', 'punchCourse', 'dailyCourse'];

/**
 * Gives undefined for a type without a case, and `CellContent` then draws an empty text area.
 * Undefined content becomes an empty object, so the texts come out undefined instead of throwing,
 * and a track without a duration counts as 0.
 */
function textsOf({ type, content = {} }: MineNfcListEntity): CellTexts | undefined {
  const { track, album, radio, group, app } = content;
  switch (type) {
    case 'track':
      return {
        title: track?.name,
        counts: [{ icon: 'icon_tarck_time.png', text: Utils.formatMinSec(track?.duration ?? 0) }],
      };
    case 'album': {
      // `playCnt` has no default because its absence matters: with none, or with 0, the row shows
      // the likes alone. An album with 12345 likes and 30000 plays shows '1.2万' and '3万'.
      const { name, trackCnt = 0, likeCnt = 0, playCnt } = album ?? {};
      const likes = { icon: 'icon_album_track_cell_faveritor_count_1.png', text: formatCount(likeCnt) } as const;
      const plays = { icon: 'icon_album_track_cell_play_count_1.png', text: formatCount(playCnt ?? 0) } as const;
      return { title: name, detail: `声音：${trackCnt}`, counts: playCnt ? [likes, plays] : [likes] };
    }
    case 'radio':
      return { title: radio?.name, detail: `声音：${radio?.trackCnt ?? 0}` };
    case 'group':
      return { title: group?.name, detail: group?.managerName };
    case 'app':
      return { title: app?.title, detail: app?.info, detailLines: 2 };
    case 'punchCourse':
    case 'dailyCourse':
      return { title: content[type]?.title, detail: content[type]?.info };
    default:
      return undefined;
  }
}

function CellContent({ card }: { card: MineNfcListEntity }) {
  const texts = textsOf(card);
  // The empty view still has `flex: 1`, so the card part stays at the right edge of the row.
  if (!texts || card.type === '') return <View style={styles.texts} />;
  const { title, detail, detailLines = 1, counts = [] } = texts;
  const coverStyle = [styles.cover, TALL_TYPES.includes(card.type) && styles.tallCover];
  return (
    <>
      <ImageView
        needPlaceholder
        resizeMode="cover"
        source={G_URI_IMAGE(card.content?.[card.type]?.coverUrl)}
        style={coverStyle}
      />
      <View style={styles.texts}>
        <Text noFit numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {Boolean(detail) && (
          <Text numberOfLines={detailLines} style={styles.detail}>
            {detail}
          </Text>
        )}
        {counts.length > 0 && (
          <View style={styles.counts}>
            {counts.map(({ icon, text }) => (
              <View key={icon} style={styles.count}>
                <ImageView source={G_IMAGE(icon)} style={styles.countIcon} />
                <Text noFit style={styles.countText}>
                  {text}
                </Text>
              </View>
            ))}
          </View>
        )}
      </View>
    </>
  );
}

/** Something with its NFC card, or with the button that binds one. */
export function MineNfcCell({ mineNfcListEntity: card, style, ...handlers }: MineNfcCellProps) {
  // Both hooks stand before the early return, because React needs the same hooks in the same order
  // on each render.
  const row = useRef<HostInstance>(null);
  const [menuPlace, setMenuPlace] = useState<{ x: number; y: number }>();
  // `NfcCardList` gives such a row the height 0, so it leaves no gap in the list.
  if (!card.hasContent) return null;

  const bind = () => handlers.onPressBindNfc(card);
  const unbindItem: PopupMenuItem = {
    title: '解除绑定',
    icon: 'book_delect.png',
    onPress: () => handlers.onPressDeleteBindNfc(card),
  };
  const rebindItem: PopupMenuItem = {
    title: '更换绑定',
    icon: 'icon_group_tool_share.png',
    onPress: () => handlers.onPressReBindNfc(card),
  };
  // Groups and courses have no menu. An 'app' row can only be unbound, and only when it has a
  // card, since a press on its thumbnail already binds anew. An empty result also switches off the
  // long press below.
  const menuItems = (): PopupMenuItem[] => {
    if (TALL_TYPES.includes(card.type)) return [];
    if (card.type === 'app') return card.hasCard ? [unbindItem] : [];
    return [rebindItem, unbindItem];
  };
  const items = menuItems();
  // Measured at the moment of the long press, because scrolling moves the row. The menu gets the
  // middle of the top edge: a row at x 10 that is 340 wide gives x 180. Setting the place is also
  // what opens the menu.
  const openMenu = () => row.current?.measureInWindow((x, y, width) => setMenuPlace({ x: x + width / 2, y }));

  // Takes one of three forms: a bind button when there is no card, a thumbnail that can be pressed
  // to bind again for 'app', and a plain thumbnail for the other types.
  const renderCard = (): ReactNode => {
    if (!card.hasCard) return <NButton isSmall text="绑卡" onPress={bind} />;
    const thumbnail = (
      <>
        <ImageView needPlaceholder resizeMode="stretch" source={G_URI_IMAGE(card.icon)} style={styles.icon} />
        <Text noFit numberOfLines={1} style={styles.id}>
          {getNfcIdStr(card.nfcId)}
        </Text>
      </>
    );
    if (card.type !== 'app') return <View style={styles.thumbnail}>{thumbnail}</View>;
    return (
      <Button accessibilityLabel={`更换NFC卡 ${getNfcIdStr(card.nfcId)}`} style={styles.thumbnail} onPress={bind}>
        {thumbnail}
      </Button>
    );
  };

  // A card part that reacts to presses is drawn beside the content button, not inside it, so its
  // press does not compete with that of the row. A plain thumbnail goes inside, and touching it
  // counts as pressing the row.
  const isCardButton = !card.hasCard || card.type === 'app';
  return (
    <View ref={row} style={style}>
      <Card style={styles.card}>
        <Button
          style={styles.content}
          onPress={() => handlers.onPress(card)}
          onLongPress={items.length > 0 ? openMenu : undefined}
        >
          <CellContent card={card} />
          {!isCardButton && renderCard()}
        </Button>
        {isCardButton && renderCard()}
      </Card>
      {menuPlace && <PopupMenu {...menuPlace} items={items} onClose={() => setMenuPlace(undefined)} />}
    </View>
  );
}

/**
 * `thumbnail` and `icon` share the size 81 by 52 and have to change together. The strip with the
 * number covers the lowest 14 of it, and the thumbnail clips both to its rounded corners.
 */
const styles = StyleSheet.create({
  // Rows have heights of their own, with room for the picture and a small gap.
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 0,
    marginBottom: 10,
    paddingLeft: 5,
    paddingRight: 12,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', height: '100%' },
  cover: { width: 80, height: 80, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  tallCover: { height: 100 },
  texts: { flex: 1, marginHorizontal: 12, gap: 6 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  detail: { fontSize: 12, lineHeight: 16, color: ViewProps.COLOR_SUBTITLE },
  counts: { flexDirection: 'row', gap: 12 },
  count: { flexDirection: 'row', alignItems: 'center' },
  countIcon: { width: 12, height: 12, marginRight: 4 },
  countText: { fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  thumbnail: { width: 81, height: 52, borderRadius: 6, overflow: 'hidden' },
  icon: { width: 81, height: 52 },
  id: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 14,
    lineHeight: 14,
    fontSize: 9,
    textAlign: 'center',
    color: '#FFF',
    backgroundColor: 'rgba(38,50,63,0.55)',
  },
});
