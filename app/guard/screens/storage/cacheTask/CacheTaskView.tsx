/*
 * Lists download tasks with their state and lets the user choose some to delete. Choosing is a
 * mode in the state that turns the rows into checkboxes and brings up the bottom bar. Deleting
 * only emits the chosen tasks; the rows stay until `removeTasks` is called, which also ends the
 * mode.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DApplication, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { CacheTaskEntity } from '../../../records/deviceStorage';
import { DeviceOffline } from '../../../widgets/DeviceOffline';
import { DownloadRow } from '../DownloadRow';

interface CacheTaskState {
  list: CacheTaskEntity[];
  isOffline: boolean;
  isEdit: boolean;
  /**
   * Holds task ids and not positions, so a choice stays right when a new report reorders the list.
   */
  selected: RowSelection<string>;
}

/**
 * The numeric `taskStatus` is the position in this list: 0 is 等待下载 and 2 is 已暂停.
 */
const TASK_STATES = ['等待下载', '下载中', '已暂停', '下载失败'];
/**
 * Position of 下载失败 in `TASK_STATES`; the two have to change together.
 */
const FAILED = 3;
const NOTHING = new RowSelection<string>();

/**
 * Takes the status as number or as text. Status 1 with the progress text 40% gives 下载中(40%); an
 * unknown status without progress gives an empty string, for which `DownloadRow` keeps the line's
 * height.
 */
function describe({ taskStatus, progressText }: CacheTaskEntity): string {
  const state = TASK_STATES[Number.parseInt(String(taskStatus), 10)] ?? '';
  return progressText ? `${state}(${progressText})` : state;
}

export class CacheTaskView extends StatePageView<object, { onDelete: [tasks: CacheTaskEntity[]] }, CacheTaskState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('下载任务', '刷新');
  override hasIPhoneXBottom = true;
  override state: CacheTaskState = { list: [], isOffline: false, isEdit: false, selected: NOTHING };

  /**
   * Filters the list as it is at the moment of the update, by id, because a report may have
   * replaced it while the deletion was under way.
   */
  removeTasks(tasks: CacheTaskEntity[]): void {
    const gone = new Set(tasks.map(({ taskId }) => taskId));
    this.setState(({ list }) => ({
      list: list.filter(({ taskId }) => !gone.has(taskId)),
      isEdit: false,
      selected: NOTHING,
    }));
  }

  /**
   * Goes through the current list, so chosen ids that a later report no longer contains drop out.
   * If none are left, the user is asked to choose first.
   */
  private readonly delete = (): void => {
    const { list, selected } = this.state;
    const tasks = list.filter(({ taskId }) => selected.has(taskId));
    if (tasks.length > 0) this.emit('onDelete', tasks);
    else DApplication.showToast('请先选择任务');
  };

  private readonly renderTask = ({ item: task }: { item: CacheTaskEntity }): ReactNode => {
    const { isEdit, selected } = this.state;
    // Outside editing this is false, and spreading false adds no props: the row then gets neither
    // `isChecked` nor `onPress` and can't be pressed.
    const choice = isEdit && {
      isChecked: selected.has(task.taskId),
      onPress: () => this.setState({ selected: selected.toggle(task.taskId) }),
    };
    return (
      <Card>
        <DownloadRow
          name={task.taskName}
          state={describe(task)}
          hasFailed={Number(task.taskStatus) === FAILED}
          {...choice}
        />
      </Card>
    );
  };

  /**
   * The header with the switch for editing appears only above a list that has tasks, and each
   * switch starts with an empty choice.
   */
  private renderTasks(): ReactNode {
    const { list, isEdit } = this.state;
    return (
      <PListView
        data={list}
        checkHasLoadData={false}
        hideBottomView
        renderItem={this.renderTask}
        renderEmptyView={() => <Empty text="暂无下载任务哦！" />}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          list.length > 0 ? (
            <SectionTitle
              title="下载任务"
              action={isEdit ? '取消' : '删除'}
              icon={isEdit ? null : 'ui_delete_big.png'}
              iconColor={ViewProps.COLOR_WARNING}
              onPress={() => this.setState({ isEdit: !isEdit, selected: NOTHING })}
            />
          ) : undefined
        }
      />
    );
  }

  override renderChildren(): ReactNode {
    const { isOffline, isEdit, list } = this.state;
    // Also needs tasks, so the bar disappears when a report empties the list during editing.
    const bottom = isEdit && list.length > 0 && (
      <BottomBar>
        <NButton text="删除" onPress={this.delete} />
      </BottomBar>
    );
    return (
      <Page isFixed bottom={bottom}>
        {isOffline ? <DeviceOffline /> : this.renderTasks()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({ content: { paddingBottom: ViewProps.SPACE } });
