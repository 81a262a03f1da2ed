import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { HiddenBaby } from '../../api/familyCalls';

interface HiddenListEvents {
  recorverBabyies: [baby: HiddenBaby];
}

export class AccountBabyHiddenListView extends ValuePageView<HiddenBaby[], unknown, HiddenListEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('隐藏列表', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  private readonly renderBaby = (baby: HiddenBaby): ReactNode => (
    <Card key={baby.uniformBabyId}>
      <Row
        left={
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(baby.avatarUrl)} style={styles.avatar} />
        }
        title={baby.name ?? ''}
        right={<NButton isBordered isSmall text="恢复显示" onPress={() => this.emit('recorverBabyies', baby)} />}
      />
    </Card>
  );

  override renderChildren(): ReactNode {
    const { value: babies = [] } = this.state;
    return (
      <Page {...this.loading}>{babies.length === 0 ? <Empty text="暂无隐藏宝宝" /> : babies.map(this.renderBaby)}</Page>
    );
  }
}

const styles = StyleSheet.create({
  avatar: { width: 55, height: 55, borderRadius: 27.5, overflow: 'hidden' },
});
