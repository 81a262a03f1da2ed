import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { LongSortableList } from '@/widgets/sorting/LongSortableList';

interface ContentEvents<Row> {
  onExclusiveAdd: [];
  onPressRow: [row: Row];
  onRemove: [row: Row];
  onSorted: [rows: Row[]];
  onReloadPress: [];
}

export interface ContentState<Row> {
  rows: Row[];
  status: LoadedStatus;
  /** Rows can be dragged and taken out. */
  isEditing: boolean;
}

/** The contents of an entrance, to be looked at or edited. */
export abstract class EntranceContentView<Row> extends BasePageView<
  { title: string },
  ContentEvents<Row>,
  ContentState<Row>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state: ContentState<Row> = { rows: [], status: 'loading', isEditing: false };

  protected abstract readonly rowHeight: number;
  protected readonly saveText: string = '保存';
  protected readonly canAdd: boolean = true;
  protected abstract keyOf(row: Row): string;
  protected abstract nameOf(row: Row): string;
  protected abstract renderContent(row: Row): ReactNode;

  reloadData(content: Pick<ContentState<Row>, 'rows' | 'status'>): void {
    this.setState(content, this.showButton);
  }

  reloadEdit(isEditing: boolean): void {
    this.setState({ isEditing }, this.showButton);
  }

  /** Contents that are not known can't be edited. */
  private readonly showButton = (): void => {
    const { status, isEditing } = this.state;
    const isKnown = status !== 'loading' && status !== 'failed';
    this.setNavBarRight(isKnown ? (isEditing ? this.saveText : '编辑') : undefined);
  };

  private renderRow(row: Row): ReactNode {
    const { isEditing } = this.state;
    return (
      <Card style={[styles.row, { height: this.rowHeight }]}>
        {isEditing && (
          <Button
            accessibilityLabel={`移除${this.nameOf(row)}`}
            style={styles.remove}
            onPress={() => this.emit('onRemove', row)}
          >
            <ImageView source={G_IMAGE('delete_pic.png')} style={styles.mark} />
          </Button>
        )}
        {this.renderContent(row)}
        {isEditing && <ImageView source={G_IMAGE('guard_entrance_edit.png')} style={styles.mark} />}
      </Card>
    );
  }

  private renderRows(): ReactNode {
    const { rows, isEditing } = this.state;
    if (rows.length === 0) return <Empty text="暂未添加资源" />;
    return (
      <LongSortableList
        rows={rows}
        keyOf={(row) => this.keyOf(row)}
        nameOf={(row) => this.nameOf(row)}
        rowHeight={this.rowHeight + ViewProps.SPACE}
        isEnabled={isEditing}
        areCards
        hasButtons
        renderRow={(row) => this.renderRow(row)}
        onSorted={(sorted) => this.emit('onSorted', sorted)}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { status } = this.state;
    return (
      <Page
        isFixed
        status={status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          this.canAdd && (
            <BottomBar>
              <NButton text="添加" onPress={() => this.emit('onExclusiveAdd')} />
            </BottomBar>
          )
        }
      >
        {this.renderRows()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  remove: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', marginHorizontal: -6 },
  mark: { width: 20, height: 20 },
});
