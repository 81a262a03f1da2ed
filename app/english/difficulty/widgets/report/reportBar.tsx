import { ViewProps } from '@/framework';
import type { NavBarOptions } from '@/framework/style/ViewProps';
import { ImageView } from '@/widgets/basic/ImageView';
import { REPORT_COLOR } from './reportLook';

/** The navigation bar of a report: its ground goes on below it, and it can be shared. */
export const reportBar = (): NavBarOptions =>
  ViewProps.NAVBAR_STYLE(
    '',
    <ImageView accessibilityLabel="分享" source={G_IMAGE('share_white.png')} style={{ width: 25, height: 25 }} />,
    null,
    {
      leftButtonImage: G_IMAGE('icon_navi_back_1.png'),
      style: { borderBottomWidth: 0, backgroundColor: REPORT_COLOR },
    },
  );
