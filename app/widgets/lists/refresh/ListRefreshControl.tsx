import { RefreshControl, type RefreshControlProps } from 'react-native';
import { ViewProps } from '@/framework';

/** Pull to refresh as the phone's own lists have it. */
export function ListRefreshControl(props: RefreshControlProps) {
  return <RefreshControl colors={[ViewProps.COLOR_MAIN]} tintColor={ViewProps.COLOR_MAIN} {...props} />;
}
