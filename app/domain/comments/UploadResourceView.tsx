/*
 * Lays out picked files as tiles in a grid and shows on each whether it is coming, uploading,
 * failed or done. The view holds no state of its own: it reads `type`, `status` and `isComing`
 * from the items and reports taps through the handlers. Upload progress takes another way, through
 * the item's animated value, which moves the bar directly.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { FileStatusType, FileType } from '@/framework/enums';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { UploadResourceItem } from './UploadResourceItem';

interface UploadResourceViewProps {
  resources: UploadResourceItem[];
  showAddButton?: boolean;
  addText?: string;
  onPressOpenPicker?: () => void;
  onPressDelete?: (item: UploadResourceItem) => void;
  /**
   * Gets the failed item itself, which `ResourceUploads.uploadAgain` sets back to uploading in
   * place.
   */
  onPressReUpload?: (item: UploadResourceItem) => void;
  onPressFile?: (item: UploadResourceItem) => void;
}

type TileProps = Pick<UploadResourceViewProps, 'onPressDelete' | 'onPressReUpload' | 'onPressFile'> & {
  item: UploadResourceItem;
};

/**
 * Shared by the bar, its filling and the way the filling moves, so the three have to change
 * together.
 */
const BAR_WIDTH = G_PD_WIDTH(60);
/**
 * Rounded down so that three cells and their gaps fit in a row. If `G_PD_WIDTH` left numbers as
 * they are, a window of 375 would give (375 - 30 - 40) / 3, so 101; three cells, two gaps of 10
 * and the left padding of 15 then take 338.
 */
const CELL_SIZE = Math.floor((G_WIN_WIDTH - 3 * G_PD_WIDTH(10) - G_PD_WIDTH(40)) / 3);
/** Room for the delete mark, which stands over the tile's corner. */
const MARK_ROOM = 5;

/**
 * Serves files that the phone is still preparing as well as real uploads; for the former the
 * progress stays at 0 and only the text differs.
 */
function Uploading({ item: { progressAnimated, isComing } }: { item: UploadResourceItem }) {
  // The filling has its full width from the start and slides in from the left, while the bar cuts
  // off what lies outside. At 0.5 it stands at half of `-BAR_WIDTH`, so half the bar is filled.
  const translateX = progressAnimated.interpolate({ inputRange: [0, 1], outputRange: [-BAR_WIDTH, 0] });
  // `untouched` comes after `veil` and overrides its `box-none`, so the whole veil lets taps
  // through to the tile below.
  return (
    <View style={[styles.veil, styles.untouched]}>
      <View style={styles.bar}>
        <Animated.View style={[styles.filled, { transform: [{ translateX }] }]} />
      </View>
      <Text style={styles.state}>{isComing ? '处理中' : '上传中'}</Text>
    </View>
  );
}

function Failed({ onPress }: { onPress: () => void }) {
  // Only the button for another try takes taps here. The text sits in an untouched view, so a tap
  // on it still opens the file.
  return (
    <View style={styles.veil}>
      <View style={styles.untouched}>
        <Text style={styles.state}>上传失败</Text>
      </View>
      <Button accessibilityLabel="重新上传" style={styles.again} onPress={onPress}>
        <Text style={styles.state}>重新上传</Text>
      </Button>
    </View>
  );
}

/**
 * Items are changed in place, for example when `status` or `videoThumbnail` is set, so memoizing
 * this tile by its props could leave an old state on the screen.
 */
function FileTile({ item, onPressDelete, onPressReUpload, onPressFile }: TileProps) {
  const { type, status, sourceURL, videoThumbnail, name, isComing } = item;
  const isVideo = type === FileType.video;
  // Together with `isComing` this decides about the delete mark: a running upload has none, but a
  // file that is still coming has one, so that the parent can stop waiting for it.
  const isUploading = status === FileStatusType.uploading;
  // Later children lie over earlier ones: first the picture, then the veil, then the delete mark,
  // which has to stay reachable above a failed upload's veil.
  return (
    <View style={styles.cell}>
      <Button accessibilityLabel={name} disabled={isComing} style={styles.tile} onPress={() => onPressFile?.(item)}>
        {!isComing && (
          <Image
            source={{ uri: (isVideo && videoThumbnail) || sourceURL }}
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        )}
        {isVideo && status === FileStatusType.success && (
          <Image source={G_IMAGE('play_black.png') as number} contentFit="contain" style={styles.play} />
        )}
      </Button>
      {isUploading && <Uploading item={item} />}
      {status === FileStatusType.error && <Failed onPress={() => onPressReUpload?.(item)} />}
      {(!isUploading || isComing) && (
        <View style={styles.delete}>
          <Button accessibilityLabel={`删除${name}`} style={styles.deletePicture} onPress={() => onPressDelete?.(item)}>
            <Image source={G_IMAGE('delete_pic.png') as number} contentFit="contain" style={styles.deletePicture} />
          </Button>
        </View>
      )}
    </View>
  );
}

/** Picked pictures and videos with the state of their upload, three in a row, and the tile that adds more. */
export function UploadResourceView(props: UploadResourceViewProps) {
  // What is left in `handlers` are just the three callbacks of a tile; a new prop meant for the
  // grid must be taken out here, or it goes to each tile.
  const { resources, showAddButton = false, addText, onPressOpenPicker, ...handlers } = props;
  return (
    <View style={styles.grid}>
      {resources.map((item) => (
        <FileTile key={item.sourceURL} item={item} {...handlers} />
      ))}
      {showAddButton && (
        <View style={styles.cell}>
          <Button accessibilityLabel={addText} style={[styles.tile, styles.add]} onPress={onPressOpenPicker}>
            <Image source={G_IMAGE('add_pic.png') as number} contentFit="contain" style={styles.addPicture} />
            <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
              {addText}
            </Text>
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: G_PD_WIDTH(15), gap: G_PD_WIDTH(10) },
  cell: { width: CELL_SIZE, height: CELL_SIZE, paddingTop: MARK_ROOM, paddingRight: MARK_ROOM },
  tile: {
    width: CELL_SIZE - MARK_ROOM,
    height: CELL_SIZE - MARK_ROOM,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  play: { width: 30, height: 30 },
  // A tap goes through it to the picture.
  veil: {
    pointerEvents: 'box-none',
    position: 'absolute',
    top: MARK_ROOM,
    left: 0,
    width: CELL_SIZE - MARK_ROOM,
    height: CELL_SIZE - MARK_ROOM,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: '#00000088',
  },
  untouched: { pointerEvents: 'none' },
  bar: { width: BAR_WIDTH, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: '#FFFFFF66' },
  filled: { width: BAR_WIDTH, height: 4, borderRadius: 2, backgroundColor: '#FFF' },
  state: { fontSize: 12, color: '#FFF' },
  again: {
    height: 26,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderRadius: 13,
    borderWidth: 1,
    borderColor: '#FFF',
  },
  delete: { position: 'absolute', top: 0, right: 0 },
  deletePicture: { width: 20, height: 20 },
  add: { gap: 6 },
  addPicture: { width: 28, height: 28 },
});
