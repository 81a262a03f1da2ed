/*
 * Shows one card for each entry of SOURCES and emits the type of the pressed card. The view opens
 * nothing itself; whoever listens to onPressItem decides where the type leads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { CollectionType } from '../collections/CollectionType';

/**
 * The cards appear in this order. The type serves as the React key and as the payload of the
 * event, so it has to be unique, and a further source needs only another entry here.
 */
const SOURCES: { type: string; title: string; content: string; bgImg: ImageName }[] = [
  {
    type: CollectionType.Collection,
    title: '收藏的专辑',
    content: '可选择已经收藏的专辑进行熏听，建议对熏听有一定基础的宝妈宝爸选择。',
    bgImg: 'bg_add_content2.png',
  },
  {
    type: CollectionType.Cloud,
    title: '我的云盘',
    content: '可选择已经上传本Vel云盘的私人资源进行熏听，建议对熏听有丰富经验的宝妈宝爸选择。',
    bgImg: 'bg_add_content3.png',
  },
];

export class EdifyAddContentView extends BasePageView<object, { onPressItem: [type: string] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('添加内容');

  /**
   * The picture comes before the texts and fills the card absolutely, so the texts are painted
   * over it and alone determine how far the card grows.
   */
  override renderChildren(): ReactNode {
    return (
      <Page>
        {SOURCES.map(({ type, title, content, bgImg }) => (
          <Button
            key={type}
            accessibilityLabel={title}
            style={styles.card}
            onPress={() => this.emit('onPressItem', type)}
          >
            <ImageView resizeMode="cover" source={G_IMAGE(bgImg)} style={StyleSheet.absoluteFill} />
            <View style={styles.texts}>
              <Text style={styles.title}>{title}</Text>
              <Text style={styles.content}>{content}</Text>
            </View>
          </Button>
        ))}
      </Page>
    );
  }
}

/**
 * minHeight lets a card grow with a longer text. Without overflow hidden the picture would stick
 * out of the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 103,
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
  },
  // The picture has its drawing at the right.
  texts: { gap: 8, padding: ViewProps.SPACE, paddingRight: 110 },
  title: { fontSize: 18, lineHeight: 25, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  content: { ...ViewProps.TEXT_NOTE, color: ViewProps.COLOR_BODY },
});
