import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { BasePageView, Text, Utils, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';

interface BabyInfoCardState {
  /** Where the chosen picture lies on the phone. */
  photo?: string;
  birthday?: Date;
}

export class BabyInfoCardView extends BasePageView<object, { onPressPhoto: []; onPressBirth: [] }, BabyInfoCardState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('宝宝信息卡');
  override hasIPhoneXBottom = true;
  override state: BabyInfoCardState = {};

  reloadImage(photo: string): void {
    this.setState({ photo });
  }

  private renderInput(title: string, placeholder: string): ReactNode {
    return (
      <View style={styles.row}>
        <Text style={ViewProps.TEXT_TITLE}>{title}</Text>
        <TextInput
          accessibilityLabel={title}
          placeholder={placeholder}
          placeholderTextColor={ViewProps.COLOR_WEAK_TEXT}
          style={styles.input}
        />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { photo, birthday } = this.state;
    return (
      <Page>
        <Card>
          <Row
            title="照片"
            right={photo ? <ImageView source={{ uri: photo }} style={styles.photo} /> : undefined}
            onPress={() => this.emit('onPressPhoto')}
          />
          {this.renderInput('姓名', '请输入宝宝姓名')}
          <Row
            title="生日"
            value={birthday ? Utils.formatDateString(birthday, 'yyyy年mm月dd日') : '请选择宝宝生日'}
            onPress={() => this.emit('onPressBirth')}
          />
          {this.renderInput('住址', '请输入当前住址')}
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  photo: { width: 40, height: 40, borderRadius: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 58,
    paddingHorizontal: ViewProps.SPACE,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  input: { ...ViewProps.TEXT_BODY, flex: 1, height: 44, textAlign: 'right' },
});
