export { NShadow } from './NShadow';
export { NShadowFlex } from './NShadowFlex';
export { Shadow } from './Shadow';
