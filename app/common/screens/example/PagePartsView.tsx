/*
 * Lays out a sample page from the kit's parts: a notice, cards with rows in many variants, text
 * styles, an empty card and a bottom bar. It loads nothing, and its contents are fixed samples.
 * Only the lock switch and the choice of mode keep state; the other actions answer with a toast.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, DApplication, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';

/**
 * Returns a handler instead of showing the toast at once, so that tell('保存') can stand in the
 * markup without firing on each render. Whatever the caller passes to the handler, such as a
 * switch's new value, is dropped.
 */
const tell = (text: string) => () => DApplication.showToast(text);

/**
 * Each entry is spread onto a Row, so its keys must be props of Row, and its title is also the
 * React key and must be unique. The state holds the index, so a new order changes which mode 0
 * means.
 */
const MODES = [
  { title: '普通模式', lines: '待机时会保持网络连接，可远程操控' },
  { title: '长续航模式', lines: '待机时会自动关闭全部网络连接，将无法远程操控' },
];

/**
 * Built once when the module loads and used by two rows, so the global G_IMAGE must exist before
 * this import. The radius is half of 46, which makes the picture round.
 */
const cover = (
  <ImageView needPlaceholder source={G_IMAGE('default_head.png')} style={{ width: 46, height: 46, borderRadius: 23 }} />
);

/** What nearly every page is made of, on one page. */
export class PagePartsView extends BasePageView<unknown, object, { isLocked: boolean; mode: number }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('页面的组成');
  /**
   * A single number makes the modes exclude each other: pressing the second row sets 1, which
   * checks that row and unchecks the first.
   */
  override state = { isLocked: true, mode: 0 };

  override renderChildren(): ReactNode {
    const { isLocked, mode } = this.state;
    return (
      <Page
        onRefresh={tell('刷新')}
        bottom={
          <BottomBar>
            <NButton isBordered text="稍后再说" onPress={tell('稍后再说')} />
            <NButton text="保存" onPress={tell('保存')} />
          </BottomBar>
        }
      >
        <Notice text="有些内容没有加载出来" action="重新加载" onPress={tell('重新加载')} />
        <Card>
          <Row title="童锁功能" isOn={isLocked} onSwitch={(isOn) => this.setState({ isLocked: isOn })} />
          <Row
            title="禁止使用时间段"
            lines={['周一至周五 08:00-11:30', '周六、周日 20:00-次日07:00']}
            onPress={tell('打开')}
          />
          <Row title="每日可用时长" value="1小时30分钟" onPress={tell('打开')} />
          <Row
            title="护眼距离提醒"
            tag="推荐"
            lines="离屏幕太近时，设备会提醒宝宝"
            isOn
            onSwitch={tell('开关')}
            isWaiting
          />
          <Row title="定位功能" onSwitch={tell('不会出现')} />
          <Row disabled title="夜间模式" isOn={false} onSwitch={tell('不会出现')} />
        </Card>
        <SectionTitle title="电池管理" />
        <Card>
          {MODES.map((row, index) => (
            <Row key={row.title} {...row} isChecked={mode === index} onPress={() => this.setState({ mode: index })} />
          ))}
        </Card>
        <Card>
          <SectionTitle title="家庭成员" action="查看更多" onPress={tell('查看更多')} />
          <Row left={cover} title="妈妈" tag="管理员" lines="138****0001" onPress={tell('打开')} />
          <Row
            left={cover}
            title="外婆"
            lines="申请加入家庭"
            right={<NButton isSmall text="同意" onPress={tell('同意')} />}
          />
        </Card>
        <Card isPadded style={styles.texts}>
          <Text style={ViewProps.TEXT_HEADING}>标题 TEXT_HEADING</Text>
          <Text style={ViewProps.TEXT_TITLE}>名称 TEXT_TITLE</Text>
          <Text style={ViewProps.TEXT_BODY}>正文 TEXT_BODY：坚持每天听半小时，宝宝的词汇量会悄悄变多。</Text>
          <Text style={ViewProps.TEXT_NOTE}>说明 TEXT_NOTE：数据每天早上更新一次。</Text>
          <Text style={ViewProps.TEXT_SMALL}>附注 TEXT_SMALL：2027-01-01 来自广东</Text>
        </Card>
        <Card>
          <Empty text="还没有添加联系人" action="去添加" onPress={tell('去添加')} />
        </Card>
      </Page>
    );
  }
}

/**
 * The gap lies between the texts only and adds nothing above the first or below the last.
 */
const styles = StyleSheet.create({
  texts: { gap: ViewProps.SPACE_SMALL },
});
