/*
 * Shows the child's card with photo, name, birthday and address. Photo and birthday are rows that
 * emit a press and show what the controller then puts into the state. Name and address are typed
 * directly into their rows and don't pass through this state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Utils, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { InputRow } from '@/widgets/basic/InputRow';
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
  /**
   * Both fields start out missing, which the rows show as no picture and as a prompt to choose a
   * birthday.
   */
  override state: BabyInfoCardState = {};

  /**
   * The controller passes the path of the picked file, which the image then uses as its uri.
   */
  reloadImage(photo: string): void {
    this.setState({ photo });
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
          <InputRow title="姓名" placeholder="请输入宝宝姓名" />
          <Row
            title="生日"
            value={birthday ? Utils.formatDateString(birthday, 'yyyy年mm月dd日') : '请选择宝宝生日'}
            onPress={() => this.emit('onPressBirth')}
          />
          <InputRow title="住址" placeholder="请输入当前住址" />
        </Card>
      </Page>
    );
  }
}

/**
 * The radius is half of the 40 point side, which makes the photo round.
 */
const styles = StyleSheet.create({
  photo: { width: 40, height: 40, borderRadius: 20 },
});
