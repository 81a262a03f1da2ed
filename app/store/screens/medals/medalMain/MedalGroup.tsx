/*
 * Draws one category of medals: a heading with its counts, a button to fold it and a grid of
 * cells. It keeps no state of its own. Whether it is unfolded comes with the category, and which
 * medals are new is asked of the seen medals, so a press is only reported and shows once the owner
 * passes changed data in.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { MedalCategory, MedalSummary } from '../../../records/MedalOverview';
import { MedalCell } from './MedalCell';
import type { SeenMedals } from './SeenMedals';

interface MedalGroupProps {
  category: MedalCategory;
  /**
   * Asked for each drawn cell at each render, so the mark of a medal goes when an updated object
   * arrives.
   */
  seen: SeenMedals;
  onPressMedal: (medal: MedalSummary) => void;
  /**
   * Carries no argument; the caller knows which category the group stands for.
   */
  onPressFold: () => void;
}

/** One row. */
const FOLDED_COUNT = 3;

/** The medals of one kind; the first three until they are unfolded. */
export function MedalGroup({ category, seen, onPressMedal, onPressFold }: MedalGroupProps) {
  // The heading counts the whole category even while it is folded: 2 obtained of 5 reads （2/5）
  // above three cells. With three medals or fewer there is no fold button, and isExpanded makes no
  // difference to the grid.
  const { categoryName, finishedCnt, medals, isExpanded } = category;
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {`${categoryName}（${finishedCnt}/${medals.length}）`}
        </Text>
        {medals.length > FOLDED_COUNT && (
          <Button
            accessibilityLabel={`${isExpanded ? '收起' : '展开'}${categoryName}`}
            aria-expanded={isExpanded}
            style={styles.fold}
            onPress={onPressFold}
          >
            <View style={styles.foldContent}>
              <ImageView
                source={G_IMAGE(isExpanded ? 'icon_arrow_up.png' : 'icon_arrow_down.png')}
                style={styles.arrow}
              />
            </View>
          </Button>
        )}
      </View>
      <View style={styles.grid}>
        {(isExpanded ? medals : medals.slice(0, FOLDED_COUNT)).map((medal) => (
          <MedalCell key={medal.uid} medal={medal} isNewMedal={seen.isNew(medal)} onPress={() => onPressMedal(medal)} />
        ))}
      </View>
    </View>
  );
}

/**
 * The title takes the free width, which keeps the fold button at the right edge and cuts a long
 * name instead of pushing the button out.
 */
const styles = StyleSheet.create({
  group: { marginBottom: 10 },
  head: { flexDirection: 'row', alignItems: 'center', height: 36, paddingLeft: ViewProps.SPACE },
  title: { ...ViewProps.TEXT_TITLE, flex: 1, fontWeight: '600' },
  fold: { width: 52, height: 36 },
  foldContent: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 12, height: 7 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});
