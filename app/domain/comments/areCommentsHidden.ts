import { isAndroidHost, VLKNativePlugin } from '@/framework/host';

/** On some phones the app's store allows no comments of users. */
export const areCommentsHidden = async (): Promise<boolean> => isAndroidHost() && VLKNativePlugin.isHuawei();
