import { ViewProps } from '@/framework';
import { GroupHeader } from '@/widgets/common/GroupHeader';

const STYLE = { marginTop: 5, marginBottom: -10, paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' };

/** Stands over what belongs to a day of a list. */
export const DayHeader = ({ day }: { day: string }) =>
  day ? <GroupHeader title={day} textStyle={{ fontWeight: 'bold' }} style={STYLE} /> : null;
