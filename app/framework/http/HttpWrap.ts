import { qiniuUpload } from '../transfer/qiniuUpload';
import { serverRequests } from './serverRequests';

/** Every request of the app goes through here. The functions keep no state and can be passed around. */
export const HttpWrap = { ...serverRequests, ...qiniuUpload };
