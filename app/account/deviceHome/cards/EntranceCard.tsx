/*
 * Lays out one group of entrances as a wrapping grid of icons with names. A press hands the
 * entry's jump record to onJump, and the caller does the rest. A group without a name gets an
 * empty title, and one without a list still shows its card.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { HomeCard } from '../HomeCard';
import type { EntranceGroup } from '../records/EntranceGroup';

interface EntranceCardProps {
  group: EntranceGroup;
  onJump: (jump?: JumpRecord) => void;
}

/**
 * A quarter of the window less both margins, so four cells fill a row and a fifth wraps to the
 * next.
 */
const CELL_WIDTH = (G_WIN_WIDTH - 2 * ViewProps.SPACE) / 4;

export function EntranceCard({ group, onJump }: EntranceCardProps) {
  return (
    <HomeCard title={group.name ?? ''}>
      <View style={styles.grid}>
        {(group.list ?? []).map(({ name, iconUrl, jump }, index) => (
          <Button key={index} accessibilityLabel={name} style={styles.cell} onPress={() => onJump(jump)}>
            <ImageView source={G_URI_IMAGE(iconUrl)} style={styles.icon} />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Button>
        ))}
      </View>
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 6 },
  cell: { width: CELL_WIDTH, height: 82, alignItems: 'center', paddingHorizontal: 4 },
  icon: { width: 44, height: 44 },
  name: { marginTop: 7, fontSize: 12, color: ViewProps.COLOR_BODY },
});
