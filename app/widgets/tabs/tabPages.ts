import { FlatList, ScrollView } from 'react-native';
import type { ListContainer } from '../lists/ListCore';
import { HPageViewHoc } from './HPageViewHoc';

/** Pages under a header that scrolls away with them. */
export const PageFlatList: ListContainer = HPageViewHoc(FlatList);
export const PageScrollView = HPageViewHoc(ScrollView);
