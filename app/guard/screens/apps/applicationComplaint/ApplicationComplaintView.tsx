import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UploadResourceItem } from '@/domain/comments/UploadResourceItem';
import { UploadResourceView } from '@/domain/comments/UploadResourceView';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { TextField } from '@/widgets/basic/TextField';
import { Tick } from '@/widgets/basic/Tick';

export const MOST_IMAGES = 3;
const LONGEST_TEXT = 400;

export interface ComplaintType {
  id: string;
  title: string;
  isSelected: boolean;
}

const TYPES: readonly ComplaintType[] = [
  { id: 'SPITE_AD', title: '恶意广告' },
  { id: 'TORT', title: '侵权' },
  { id: 'REACTIONARY', title: '反动' },
  { id: 'PORNOGRAPHY', title: '色情暴力' },
  { id: 'MALICIOUS_FEE', title: '恶意扣费' },
  { id: 'OTHER', title: '其他' },
].map((type) => ({ ...type, isSelected: false }));

interface ComplaintEvents {
  onPressOpenPicker: [];
  onPressDelete: [file: UploadResourceItem];
  onPressReUpload: [file: UploadResourceItem];
  onChangeText: [text: string];
  onPressUpload: [types: ComplaintType[], content: string];
}

interface ComplaintState {
  types: readonly ComplaintType[];
  content: string;
  files: UploadResourceItem[];
}

export class ApplicationComplaintView extends BasePageView<object, ComplaintEvents, ComplaintState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用投诉');
  override hasIPhoneXBottom = true;
  override state: ComplaintState = { types: TYPES, content: '', files: [] };

  updateContent(content: string): void {
    this.setState({ content });
  }

  reloadResource(files: UploadResourceItem[]): void {
    this.setState({ files });
  }

  private toggle(id: string): void {
    this.setState(({ types }) => ({
      types: types.map((type) => (type.id === id ? { ...type, isSelected: !type.isSelected } : type)),
    }));
  }

  private renderHeading(title: string, count?: string): ReactNode {
    return (
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={ViewProps.TEXT_HEADING}>
          {title}
        </Text>
        {count && <Text style={ViewProps.TEXT_NOTE}>{count}</Text>}
      </View>
    );
  }

  private renderTypes(): ReactNode {
    return (
      <Card isPadded>
        {this.renderHeading('请选择举报类型（可多选）*')}
        <View style={styles.types}>
          {this.state.types.map(({ id, title, isSelected }) => (
            <CheckButton
              key={id}
              isChecked={isSelected}
              accessibilityLabel={title}
              style={styles.type}
              onPress={() => this.toggle(id)}
            >
              <Tick isSelected={isSelected} />
              <Text style={ViewProps.TEXT_BODY}>{title}</Text>
            </CheckButton>
          ))}
        </View>
      </Card>
    );
  }

  private renderText(): ReactNode {
    const { content } = this.state;
    return (
      <Card isPadded>
        {this.renderHeading('详细描述', `${content.length} / ${LONGEST_TEXT}`)}
        <TextField
          multiline
          accessibilityLabel="详细描述"
          maxLength={LONGEST_TEXT}
          placeholder="请详细描述投诉的内容，以便快速帮您处理"
          value={content}
          style={styles.input}
          onChangeText={(text) => this.emit('onChangeText', text)}
        />
      </Card>
    );
  }

  private renderImages(): ReactNode {
    const { files } = this.state;
    return (
      <Card style={styles.images}>
        <View style={styles.imagesHeading}>{this.renderHeading('上传图片', `${files.length}/${MOST_IMAGES}`)}</View>
        <UploadResourceView
          resources={files}
          showAddButton={files.length < MOST_IMAGES}
          addText="添加图片"
          onPressOpenPicker={() => this.emit('onPressOpenPicker')}
          onPressDelete={(file) => this.emit('onPressDelete', file)}
          onPressReUpload={(file) => this.emit('onPressReUpload', file)}
        />
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { types, content } = this.state;
    const send = (): void => {
      const selected = types.filter(({ isSelected }) => isSelected);
      this.emit('onPressUpload', selected, content);
    };
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="提交" onPress={send} />
          </BottomBar>
        }
      >
        {this.renderTypes()}
        {this.renderText()}
        {this.renderImages()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  types: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 6 },
  type: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 8, height: 44 },
  input: {
    ...ViewProps.TEXT_BODY,
    height: 130,
    marginTop: 10,
    padding: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
  },
  images: { paddingVertical: ViewProps.SPACE },
  imagesHeading: { paddingHorizontal: ViewProps.SPACE, paddingBottom: 10 },
});
