// What screens, views and API objects build on. Parts that few need have their own modules beside this one.
export { DApplication } from './application/DApplication';
export { type Failure, failureText, NETWORK_FAILURE_TEXT } from './http/Failure';
export { DJumpManager } from './jumps/DJumpManager';
export { JumpConsts } from './jumps/JumpConsts';
export { LatestCall } from './loading/LatestCall';
export { type Loaded, LoadedValue } from './loading/LoadedValue';
export { BaseController } from './screen/BaseController';
export { BasePageView } from './screen/BasePageView';
export { BaseSharePageView } from './screen/BaseSharePageView';
export { BaseView } from './screen/BaseView';
export type { BaseParams } from './screen/ScreenLife';
export { HWContext, ScreenConsumer, useHWContext } from './style/HWContext';
export { Text, type TextProps } from './style/Text';
export { ViewProps } from './style/ViewProps';
export { MODULE_CODE } from './tracking/ModuleCode';
export { TrackUtil } from './tracking/TrackUtil';
export { Consts } from './utils/Consts';
export { Utils } from './utils/Utils';
