/*
 * Shows the details of one kind of collected information as titled cards. The state is a Loaded
 * value that the controller replaces: the status goes to Page, and the cards are drawn as soon as
 * there is a value. Presses on the link and on reload go back to the controller as events.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import type { CollectionDetail } from '../../../records/CollectionDetail';

interface DetailEvents {
  onJump: [jump: JumpRecord | undefined];
  onReloadPress: [];
}

/**
 * A card with a heading, shared by the sections below so that they look alike.
 */
const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card isPadded>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </Card>
);

/** What the app collects of one kind of personal information. */
export class SettingCollectionDetailView extends BasePageView<object, DetailEvents, Loaded<CollectionDetail>> {
  override hasIPhoneXBottom = true;
  override navBarOptions = ViewProps.NAVBAR_STYLE('信息收集情况');
  /**
   * Holds until the controller first sets the state, so the page starts as loading and not as
   * empty.
   */
  override state: Loaded<CollectionDetail> = { status: 'loading' };

  override renderChildren(): ReactNode {
    const { value, status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {value && this.renderDetail(value)}
      </Page>
    );
  }

  /**
   * The description is a link only if the record has a jump. The last card is tested against
   * undefined and not for truthiness, because a count of 0 is a real answer and must appear as
   * "0次"; without a count, the scene is left out along with it.
   */
  private renderDetail({ description, jump, purpose, sceneDesc, collectedCnt }: CollectionDetail): ReactNode {
    return (
      <>
        <Block title="内容">
          {jump ? (
            <Button role="link" style={styles.link} onPress={() => this.emit('onJump', jump)}>
              <Text style={[styles.text, styles.linkText]}>{description}</Text>
            </Button>
          ) : (
            <Text style={styles.text}>{description}</Text>
          )}
        </Block>
        <Block title="目的">
          <Text style={styles.text}>{purpose}</Text>
        </Block>
        {collectedCnt !== undefined && (
          <Block title="使用场景与次数">
            <View style={styles.line}>
              <Text style={[styles.text, styles.scene]}>{sceneDesc}</Text>
              <Text style={styles.text}>{collectedCnt}次</Text>
            </View>
          </Block>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  title: ViewProps.TEXT_HEADING,
  text: { ...ViewProps.TEXT_BODY, marginTop: ViewProps.SPACE_SMALL },
  link: { alignItems: 'flex-start' },
  linkText: { color: '#5A9CE9' },
  line: { flexDirection: 'row' },
  scene: { flex: 1, marginRight: ViewProps.SPACE },
});
