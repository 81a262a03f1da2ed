/** What a setting page tells its controller. */
const ViewEvent = {
  OnOptionEvent: 'viewEvent.onOptionEvent',
  OnBottomButtonPress: 'viewEvent.onBottomButtonPress',
  OnReloadPress: 'viewEvent.onReloadPress',
} as const;

/** What an option's item reports. */
const OptionEvent = {
  /** The item now shows this version of its option. */
  NofityStateChanged: 'optionEvent.notifyOptionStateChanged',
  /** The user acted on an option; its consumer answers whether the change holds. */
  OnMutualProduced: 'optionEvent.onMutualProduced',
  /** A row was picked up to be dragged, or let go. */
  TouchFocusChanged: 'optionEvent.touchFocusChanged',
} as const;

/** What the user did with an option. */
const OptionMutual = {
  ClickBody: 'optionMutual.clickBody',
  SwitchChanged: 'optionMutual.switchChanged',
  NavigationJump: 'optionMutual.navigationJump',
  CheckChanged: 'optionMutual.checkChanged',
  ClickTitleButton: 'optionMutual.clickTitleButton',
  ClickImageCheckableOption: 'optionMutual.ClickImageCheckableOption',
  GroupRefresh: 'optionMutual.groupRefresh',
  GroupLoadMore: 'optionMutual.groupLoadMore',
  DragGroupEnd: 'optionMutual.dragGroupEnd',
  ClickSortLeftIcon: 'optionMutual.clickSortLeftIcon',
  SimpleModePlay: 'optionMutual.simpleModePlay',
  SimpleModeEdit: 'optionMutual.simpleModeEdit',
  SlideEnd: 'optionMutual.slideEnd',
} as const;

/** Which item draws an option. */
const OptionViewType = {
  Group: 1001,
  CheckableGroup: 1002,
  DraggableGroup: 1003,
  AddUseTimeOption: 1901,
  ApplyInfoOption: 1902,
  BadgeJumpOption: 1903,
  NothingOption: 1904,
  DefOption: 2001,
  SwitchOption: 2002,
  CheckableOption: 2003,
  ClickableOption: 2005,
  ImageCheckableOption: 2006,
  SortableOption: 2007,
  SliderOption: 2008,
  TitleButtonOption: 3001,
  ImageButtonsOption: 4001,
  DialContentOption: 4002,
  SimpleModeJumpOption: 4003,
  TextInputOption: 5001,
  EmptyOption: 5002,
  LearningTextBookOption: 5003,
} as const;

const GradeType = {
  ArithmeticGrade: 'arithmeticGrade',
  ChineseGrade: 'ChineseGrade',
  EnglishGrade: 'EnglishGrade',
  ArithmeticContent: 'ArithmeticContent',
  SynchrologyUnit: 'SynchrologyUnit',
} as const;

/** The main mode of the device's launcher. */
const HomeScreenMode = { Study: 0, Simple: 1 } as const;

/** How the device lists its apps. */
const AppViewMode = { Tile: 3, Grid: 0, List: 2 } as const;

const DialContentAction = { ADD: 'add', UPDATE: 'update' } as const;

const DialType = { KNOWLEDGE: 'knowledge', CLOCK: 'clock', SMALL_VLK: 'smallVlk' } as const;

export const SettingEnums = {
  ViewEvent,
  OptionEvent,
  OptionMutual,
  OptionViewType,
  GradeType,
  HomeScreenMode,
  AppViewMode,
  DialContentAction,
  DialType,
};

export type HomeScreenMode = (typeof HomeScreenMode)[keyof typeof HomeScreenMode];
export type AppViewMode = (typeof AppViewMode)[keyof typeof AppViewMode];
