import { FlatList, ScrollView } from 'react-native';
import type { ListContainer } from '@/widgets/lists/ListView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';

/** Pages under a header that scrolls away with them. */
export const PageFlatList: ListContainer = HPageViewHoc(FlatList);
export const PageScrollView = HPageViewHoc(ScrollView);
