import { ImageView } from '@/widgets/basic/ImageView';

/** Whether something is chosen; what it stands in takes the presses. */
export const Tick = ({ isSelected }: { isSelected: boolean }) => (
  <ImageView
    source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
    style={{ width: 20, height: 20 }}
  />
);
