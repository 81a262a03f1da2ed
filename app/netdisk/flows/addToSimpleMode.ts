import { MinimalModeApi } from '@/domain/deviceSettings/api/MinimalModeApi';
import { type BaseController, DApplication } from '@/framework';
import { askAndCall } from '@/widgets/flows/askAndCall';

export type SimpleModeFolder = Parameters<typeof MinimalModeApi.postAddSimpleModeResource>[0];

/** The device offers the folder in simple mode. The page has done its work then. */
export const addToSimpleMode = (page: BaseController, folder: SimpleModeFolder): void =>
  askAndCall(page, {
    title: '提示',
    message: '是否将该文件夹加入极简模式？',
    call: () => MinimalModeApi.postAddSimpleModeResource(folder),
    doneText: '添加成功',
    mustFollow: () => DApplication.emit('onSimpleModeCustomDataChange', {}),
    onDone: () => page.dissmissViewController(),
  });
