import type { ReactElement } from 'react';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** What a navigation bar shows. The bar's setters change the record in place. */
export interface NavBarOptions {
  title?: string | ReactElement;
  titleStyle?: StyleProp<TextStyle>;
  /** A number shows the back picture, a text a text button. */
  leftButton?: number | string | ReactElement | null;
  leftButtonImage?: ImageSourcePropType;
  leftButtonStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
  /** A number is a picture of the app. */
  rightButton?: ImageSourcePropType | string | ReactElement | null;
  rightButtonStyle?: StyleProp<ViewStyle & { color?: string }>;
  rightTitleStyle?: StyleProp<TextStyle>;
  /** The right button is an element that handles its own presses. */
  isCustom?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The navigation bar with the phone's status bar above it. */
const NAV_HEIGHT = G_NAVBAR_HEIGHT + G_STATUS_HEIGHT;

const colors = {
  COLOR_BRAND: '#FFD321',
  COLOR_MAIN: '#FFB604',
  COLOR_BG: '#F8F9FA',
  COLOR_BG_LABEL: '#F2F6FA',
  COLOR_SPLIT: '#E6EBF0',
  COLOR_TIPS_BG: '#26323F',
  COLOR_TIPS: '#26323F66',
  COLOR_TITLE: '#26323F',
  COLOR_BODY: '#596C80',
  COLOR_BODY_MINOR: '#7A8A99',
  COLOR_SUBTITLE: '#98A5B3',
  COLOR_WEAK_TEXT: '#B8C2CC',
  COLOR_WARNING: '#FF7040',
  COLOR_TOPIC_BG: '#F5F7FA',
  COLOR_POSITIVE_BG: '#FFF0EB',
  COLOR_NEGATIVE_BG: '#62B8FF',
  COLOR_NEGATIVE_BG2: '#E6F6FF',
  COLOR_NEGATIVE_BORDER: '#59C1FF',
  COLOR_NEGATIVE_TEXT: '#4DBDFF',
  COLOR_RECHARGE_BORDER: '#DAE0E6',
  COLOR_EDIFY_WARNING: '#FEEBE5',
  COLOR_LETTER_DATABG: '#FFF8E6',
  BG_COLOR_1: '#F7F7F7',
  BG_COLOR_2: '#FFF',
  BG_COLOR_3: '#F5F5F5',
  BG_COLOR_4: '#FFD321',
  BG_COLOR_5: '#333',
  BG_COLOR_7: '#F8F9FA',
  FONT_COLOR_1: '#4D4D4D',
  FONT_COLOR_2: '#ACACAC',
  FONT_COLOR_3: '#fff',
  FONT_COLOR_4: '#FFD321',
  FONT_COLOR_5: '#333',
  FONT_COLOR_7: '#848484',
  FONT_COLOR_8: '#999999',
  FONT_COLOR_9: '#4D6680',
  BORDER_COLOR_1: '#e8e8ec',
  COLOR_E0E0E0: '#E0E0E0',
  COLOR_EDF2F6: '#EDF2F6',
  COLOR_856DFC: '#856DFC',
  COLOR_FFE661: '#FFE661',
  COLOR_A497FA: '#A497FA',
  COLOR_BLACK: '#000',
  COLOR_FF7575: '#FF7575',
} as const;

/** Distances and corners. */
const sizes = {
  /** From the edge of a page to its cards, from card to card, and from a card's edge to its texts. */
  SPACE: 15,
  /** Between things that belong together. */
  SPACE_SMALL: 8,
  /** The corners of a card. */
  CORNER: 14,
  /** The corners of pictures and boxes in a card. */
  CORNER_SMALL: 10,
} as const;

const texts = {
  /** Over a section, and what stands alone on a page. */
  TEXT_HEADING: { fontSize: 17, lineHeight: 24, fontWeight: '600', color: colors.COLOR_TITLE },
  /** What a row or a thing is called. */
  TEXT_TITLE: { fontSize: 16, lineHeight: 22, color: colors.COLOR_TITLE },
  /** Texts to read, and values. */
  TEXT_BODY: { fontSize: 14, lineHeight: 21, color: colors.COLOR_BODY },
  /** What explains something else. */
  TEXT_NOTE: { fontSize: 13, lineHeight: 19, color: colors.COLOR_BODY_MINOR },
  /** Counts, dates and what else stands aside. */
  TEXT_SMALL: { fontSize: 12, lineHeight: 17, color: colors.COLOR_SUBTITLE },
} as const satisfies Record<string, TextStyle>;

/** The content area of a page under its navigation bar. */
const CONTAINER_NORMAL_STYLE = {
  flex: 1,
  height: G_WIN_HEIGHT - NAV_HEIGHT,
  marginTop: NAV_HEIGHT,
  backgroundColor: colors.BG_COLOR_1,
} satisfies ViewStyle;

/** A page without navigation bar. */
const CONTAINER_FULL_STYLE = { flex: 1, height: G_WIN_HEIGHT, marginTop: 0 } satisfies ViewStyle;

/** A page that draws its own header under the status bar. */
const CONTAINER_STATUSBAR_STYLE = {
  flex: 1,
  height: G_WIN_HEIGHT - NAV_HEIGHT,
  marginTop: G_STATUS_HEIGHT,
  backgroundColor: colors.BG_COLOR_1,
} satisfies ViewStyle;

function NAVBAR_STYLE(
  title: NavBarOptions['title'],
  rightButton?: NavBarOptions['rightButton'],
  leftButton?: NavBarOptions['leftButton'],
  overrides?: NavBarOptions,
): NavBarOptions {
  return {
    title,
    titleStyle: { fontSize: 18, color: colors.COLOR_TITLE, fontWeight: 'bold' },
    leftButton: leftButton || 1,
    leftButtonStyle: {},
    leftButtonImage: G_IMAGE('icon_navi_back.png'),
    rightButton,
    rightButtonStyle: {},
    rightTitleStyle: { fontSize: 14, color: colors.COLOR_BODY },
    ...overrides,
  };
}

/** The design's tokens. */
export const ViewProps = {
  ...colors,
  ...sizes,
  ...texts,
  NAV_HEIGHT,
  BORDER_SIZE_1,
  BORDER_SIZE_2,
  CONTAINER_NORMAL_STYLE,
  CONTAINER_FULL_STYLE,
  CONTAINER_STATUSBAR_STYLE,
  NAVBAR_STYLE,
};
