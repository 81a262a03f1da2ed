import { StyleSheet } from 'react-native';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import { GroupLRCell } from '../../widgets/GroupLRCell';

interface AwardProgressRowProps {
  title: string;
  text: string;
  /** From 0 to 1. */
  progress: number;
}

/** How far a child is on its way to the awards. */
export const AwardProgressRow = ({ title, text, progress }: AwardProgressRowProps) => (
  <GroupLRCell title={title} rightText={text} renderRightView={() => <ProgressBar progress={progress} style={bar} />} />
);

const { bar } = StyleSheet.create({ bar: { flex: 1, maxWidth: G_PD_WIDTH(90) } });
