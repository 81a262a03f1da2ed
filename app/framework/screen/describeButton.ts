import { isValidElement, type ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { ImageName } from '@/resources/images';

/** What the pictures in navigation bars stand for. */
const PICTURES: Partial<Record<ImageName, string>> = {
  'icon_group_add.png': '添加',
  'add_pic.png': '添加',
  'searchIcon.png': '搜索',
  'icon_group_tool_calendar.png': '日历',
  'icon_about.png': '说明',
  'icon_commom_help_1.png': '帮助',
  'icon_navi_share_1.png': '分享',
  'icon_navi_share_2.png': '分享',
  'icon_share_white.png': '分享',
};

interface PictureProps {
  accessibilityLabel?: string;
  source?: ImageSourcePropType;
}

/** Tells a screen reader what a button does that is a text, a picture of the app or an element with either. */
export function describeButton(button: ReactNode | ImageSourcePropType, otherwise: string): string {
  if (typeof button === 'string') return button;
  if (isValidElement<PictureProps>(button)) {
    const { accessibilityLabel, source } = button.props;
    return accessibilityLabel ?? (source ? describeButton(source, otherwise) : otherwise);
  }
  const known = Object.entries(PICTURES).find(([name]) => G_IMAGE(name as ImageName) === button);
  return known?.[1] ?? otherwise;
}
