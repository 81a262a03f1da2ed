import { simpleModeCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { SimpleModeResource } from '@/domain/deviceSettings/SimpleModeResource';
import { type BaseController, DApplication } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { askAndCall } from '@/widgets/flows/askAndCall';

export type SimpleModeFolder = Parameters<typeof simpleModeCalls.postAddSimpleModeResource>[0];

async function findAdded({ sourceType, sourceId }: SimpleModeFolder): Promise<object | undefined> {
  const resources = SimpleModeResource.entitysWithArray((await simpleModeCalls.getCustomResourceList()).data);
  return resources.find((resource) => resource.sourceType === sourceType && isSameId(resource.sourceId, sourceId));
}

/** The device offers the folder in simple mode. The page has done its work then. */
export const addToSimpleMode = (page: BaseController, findFolder: () => Promise<SimpleModeFolder>): void =>
  askAndCall<object>(page, {
    title: '提示',
    message: '是否将该文件夹加入极简模式？',
    call: async () => {
      const folder = await findFolder();
      return page.inItsName(() => simpleModeCalls.postAddSimpleModeResource(folder));
    },
    find: async () => findAdded(await findFolder()),
    doneText: '添加成功',
    mustFollow: () => DApplication.emit('onSimpleModeCustomDataChange', {}),
    onDone: () => page.dissmissViewController(),
  });
