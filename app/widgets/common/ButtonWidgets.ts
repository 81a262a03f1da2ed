export { NButton } from '../basic/NButton';
export { BottomButton } from './BottomButton';
