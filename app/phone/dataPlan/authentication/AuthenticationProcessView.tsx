import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { IntroPage } from '@/widgets/media/IntroPage';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

interface AuthenticationEvents {
  onPressCopy: [];
  dataplanOperatorsRealnameConfirm: [];
}

export class AuthenticationProcessView extends ValuePageView<string, { iccid: string }, AuthenticationEvents> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('认证流程'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

  private renderArticle(): ReactNode {
    const { value: html, status } = this.state;
    if (status === 'loading') return <LoadingPicture />;
    if (status === 'failed') {
      return <NotLoaded text="认证说明没有加载出来" onPress={() => this.emit('onReloadPress')} />;
    }
    return html ? <IntroPage source={{ html, baseUrl: '' }} initHeight={300} /> : null;
  }

  override renderChildren(): ReactNode {
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="我已实名认证" onPress={() => this.emit('dataplanOperatorsRealnameConfirm')} />
          </BottomBar>
        }
      >
        <Card isPadded style={styles.card}>
          <Text style={ViewProps.TEXT_NOTE}>esim卡号</Text>
          <Text selectable style={styles.number}>
            {this.props.args.iccid}
          </Text>
          <NButton
            isBordered
            isSmall
            text="复制"
            leftImage={<ImageView source={G_IMAGE('icon_copy.png')} style={styles.copy} />}
            onPress={() => this.emit('onPressCopy')}
          />
        </Card>
        {this.renderArticle()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  copy: { width: 14, height: 14, marginRight: 4 },
  card: { alignItems: 'center', gap: 10, marginBottom: ViewProps.SPACE },
  number: { fontSize: 20, fontWeight: 'bold', textAlign: 'center', color: ViewProps.COLOR_TITLE },
});
