import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Tick } from '@/widgets/basic/Tick';

interface DiskRowProps {
  name: string;
  /** A picture of the app, or the address of one. */
  picture: ImageName | { uri: string };
  /** Under the name. */
  note?: string;
  noteColor?: string;
  /** A picture at the right, and what it says to those who can't see it. */
  mark?: ImageName;
  state?: string;
  /** Behind all of that, with presses of its own. */
  right?: ReactNode;
  /** The row is chosen or not; without this it opens something. */
  isSelected?: boolean;
  /** Without it nothing can be done with the row here. */
  onPress?: () => void;
}

/** One thing of the net disk in a list that can be long: a file, a folder, a circle, a space. */
export function DiskRow({ name, picture, note, noteColor, mark, state, right, isSelected, onPress }: DiskRowProps) {
  const isChoice = isSelected !== undefined;
  const source: ImageSourcePropType = typeof picture === 'string' ? G_IMAGE(picture) : picture;
  return (
    <View style={styles.row}>
      <Button
        role={isChoice ? 'checkbox' : 'button'}
        aria-checked={isSelected}
        accessibilityLabel={[name, note, state].filter(Boolean).join('，')}
        disabled={!onPress}
        preventDoubleClick={!isChoice}
        pressInOpacity={1}
        pressInColor={ViewProps.COLOR_BG}
        style={styles.entry}
        onPress={onPress}
      >
        <ImageView source={source} resizeMode="cover" needPlaceholder style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {note ? (
            <Text numberOfLines={1} style={[styles.note, noteColor ? { color: noteColor } : null]}>
              {note}
            </Text>
          ) : null}
        </View>
        {isChoice && <Tick isSelected={isSelected} />}
        {mark && <ImageView source={G_IMAGE(mark)} style={styles.mark} />}
      </Button>
      {right}
      <View style={styles.separator} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: ViewProps.SPACE, backgroundColor: '#fff' },
  entry: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    paddingVertical: 9,
    paddingLeft: ViewProps.SPACE,
  },
  picture: { width: 44, height: 44, borderRadius: ViewProps.CORNER_SMALL },
  texts: { flex: 1 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: '500' },
  note: { ...ViewProps.TEXT_NOTE, marginTop: 2 },
  mark: { width: 24, height: 24 },
  separator: {
    position: 'absolute',
    left: 71,
    right: 0,
    bottom: 0,
    height: BORDER_SIZE_1,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
});
