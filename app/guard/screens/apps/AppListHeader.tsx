import { SectionTitle } from '@/widgets/basic/SectionTitle';

/** How many apps the device has in this list, whether or not they are loaded. */
export const AppListHeader = ({ count, onEdit }: { count: number; onEdit?: () => void }) => (
  <SectionTitle title={`应用（${count}）`} action={onEdit && '多选'} onPress={onEdit} />
);
