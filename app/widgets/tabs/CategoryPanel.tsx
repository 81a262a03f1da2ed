/*
 * Draws a grid of chips, three to a line, under a header with a button that closes it. The panel
 * keeps no state: the caller says which tab is active, and hears of each press through a callback.
 * Its height can be worked out from the number of tabs alone, before anything is laid out.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';

type ChipStyle = StyleProp<ViewStyle & { color?: string }>;

interface CategoryPanelProps {
  titles: string[];
  activeTab: number;
  /**
   * Its `color` goes to the title, everything else to the chip itself.
   */
  chipStyle: (index: number) => ChipStyle;
  /**
   * Also called for the tab that is already active; the panel doesn't close itself afterwards.
   */
  onChoose: (index: number) => void;
  onClose: () => void;
}

const COLUMNS = 3;
const HEADER_HEIGHT = 50;
/**
 * A chip's height of 30 and its top margin of 11: change them together, or the computed height no
 * longer fits.
 */
const LINE_HEIGHT = 41;
const BOTTOM = 15;

/**
 * Seven tabs take three lines: 3 * 41 + 15 + 50 = 188.
 */
export const categoryPanelHeight = (tabCount: number): number =>
  LINE_HEIGHT * Math.ceil(tabCount / COLUMNS) + BOTTOM + HEADER_HEIGHT;

/** All tabs at one sight, for bars with many of them. */
export function CategoryPanel({ titles, activeTab, chipStyle, onChoose, onClose }: CategoryPanelProps) {
  const gap = G_PD_WIDTH(15);
  // Three chips and four gaps share the width: 375 with gaps of 15 gives chips of 105. Rounded
  // down, since a fraction too much would wrap the third chip onto the next line.
  const size = { marginLeft: gap, width: Math.floor((G_WIN_WIDTH - (COLUMNS + 1) * gap) / COLUMNS), borderRadius: gap };
  return (
    <View style={[styles.panel, { width: G_WIN_WIDTH }]}>
      <View style={[styles.header, { paddingLeft: gap }]}>
        <Text noFit style={styles.headerText}>
          请选择分类
        </Text>
        <Button accessibilityLabel="收起" style={styles.close} onPress={onClose}>
          <Image source={G_IMAGE('arrow_yellow_up.png') as number} contentFit="contain" style={styles.arrow} />
        </Button>
      </View>
      <View style={styles.chips}>
        {titles.map((title, index) => {
          const isActive = index === activeTab;
          // Both parts are applied last, so a tab's own colours win over those of the active chip.
          const { color, ...ownStyle } = StyleSheet.flatten(chipStyle(index)) ?? {};
          return (
            <Button
              key={`PullDownTabar${index}`}
              accessibilityState={{ selected: isActive }}
              style={[
                styles.chip,
                size,
                { paddingHorizontal: G_PD_WIDTH(11) },
                isActive && styles.activeChip,
                ownStyle,
              ]}
              onPress={() => onChoose(index)}
            >
              <Text
                noFit
                numberOfLines={1}
                style={[styles.chipText, isActive && styles.activeText, color && { color }]}
              >
                {title}
              </Text>
            </Button>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, top: 0, paddingBottom: BOTTOM, backgroundColor: '#FFF' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: HEADER_HEIGHT },
  headerText: { fontSize: 14, color: ViewProps.COLOR_BODY },
  close: { width: 45, height: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 14, height: 7 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  chip: {
    height: 30,
    marginTop: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  activeChip: { backgroundColor: ViewProps.COLOR_MAIN },
  chipText: { fontSize: 12, color: ViewProps.COLOR_BODY },
  activeText: { color: '#FFF' },
});
