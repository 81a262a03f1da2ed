import { View } from 'react-native';
import { RouteButton } from '../../phone/RouteButton';

/** From here the host leads to the app's ways to search. */
export function ContentSearch() {
  return (
    <View style={{ padding: 20 }}>
      <RouteButton title="搜索全部内容" routeName="SearchHome" />
      <RouteButton title="搜索绘本" routeName="BookSearch" />
    </View>
  );
}
