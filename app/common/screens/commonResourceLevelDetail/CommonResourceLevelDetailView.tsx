/*
 * Draws how hard a resource is: a head with the level over a picture, a block that sets it beside
 * the baby's level, and a card with remarks, grammar and words. The loaded data arrives as one
 * value in state, and until it is there the page has just its frame and, if asked for, the player
 * bar. From renderChildren the value goes to renderLevel, which hands its parts to the smaller
 * render methods. Taps are not handled here but emitted: the assessment with its jump, a grammar
 * card with its point, a player button under its own event name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { Card } from '@/widgets/basic/Card';
import { Image } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { CoreWordEntity } from '../../records/CoreWordEntity';
import type { GrammarPointEntity } from '../../records/GrammarPointEntity';
import type { LevelDetailEntity, LevelRemark } from '../../records/LevelDetailEntity';
import { GrammarCard } from './GrammarCard';
import { LevelBlock } from './LevelBlock';
import { getDotColor, getImageUrlByColor, getLevelNameSize } from './levelLooks';
import { PlayerBar, type PlayerEvent } from './PlayerBar';

/**
 * The controller awaits the three answers behind this together, so the page gets all parts at once
 * or none of them.
 */
export interface ResourceLevelData {
  levelDetail: LevelDetailEntity;
  syntaxs: GrammarPointEntity[];
  words: CoreWordEntity[];
}

/**
 * The player events are taken from the type of the bar, so a button added there becomes an event
 * of this page without a change here.
 */
type ResourceLevelEvents = Record<PlayerEvent, []> & {
  /**
   * The jump comes from the loaded data and can be absent, so a listener has to cope with
   * undefined.
   */
  pressStudyZoneNone: [jump?: JumpRecord];
  onPressSyntaxCell: [point: GrammarPointEntity];
};

export class CommonResourceLevelDetailView extends ValuePageView<
  ResourceLevelData,
  { showController?: boolean },
  ResourceLevelEvents
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('等级评语', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  /**
   * The zone picture and the level name are positioned absolutely and take no room. The cover and
   * the title alone make up the height of the head, and their margins place them against the
   * picture. Order matters too: the picture is drawn first so that the rest lies on top of it.
   */
  private renderHead({ studyZone, levelInfo: { name }, coverUrl, title }: LevelDetailEntity): ReactNode {
    return (
      <View style={styles.head}>
        <Image source={G_IMAGE(getImageUrlByColor(studyZone)) as number} contentFit="fill" style={styles.zone} />
        <Text noFit numberOfLines={1} style={[styles.level, { fontSize: getLevelNameSize(name) }]}>
          {name}
        </Text>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
    );
  }

  /**
   * Takes the content as a function, so that nothing is built for an empty list. Such a section
   * disappears together with its header.
   */
  private renderSection(title: string, items: readonly object[], content: () => ReactNode): ReactNode {
    if (items.length === 0) return null;
    return (
      <View style={styles.section}>
        <GroupHeader title={title} />
        {content()}
      </View>
    );
  }

  /**
   * The dot gets its colour from the position, not from the remark. There are five colours, so the
   * sixth remark, with index 5, has the first one again.
   */
  private renderRemark({ title, content }: LevelRemark, index: number): ReactNode {
    return (
      <View key={index} style={styles.remark}>
        <View style={[styles.dot, { backgroundColor: getDotColor(index) }]} />
        <View style={styles.remarkTexts}>
          <Text style={styles.remarkTitle}>{title}</Text>
          <Text style={ViewProps.TEXT_BODY}>{content}</Text>
        </View>
      </View>
    );
  }

  /**
   * The index serves as key, so a word that occurs twice in the list does no harm.
   */
  private renderWord({ coverUrl, word, translate }: CoreWordEntity, index: number): ReactNode {
    return (
      <View key={index} style={styles.word}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.wordCover} />
        <View style={styles.wordTexts}>
          <Text numberOfLines={1} style={styles.wordText}>
            {word}
          </Text>
          <Text numberOfLines={2} style={ViewProps.TEXT_BODY}>
            {translate}
          </Text>
        </View>
      </View>
    );
  }

  private renderLevel({ levelDetail, syntaxs, words }: ResourceLevelData): ReactNode {
    const { remarks } = levelDetail;
    // With three empty lists the card would still be drawn as an empty padded box, so it is left
    // out. One filled list is enough to keep it: 0 remarks, 2 points and 0 words give 2 > 0.
    const hasContent = remarks.length + syntaxs.length + words.length > 0;
    return (
      <>
        {this.renderHead(levelDetail)}
        <LevelBlock data={levelDetail} onAssessPress={(jump) => this.emit('pressStudyZoneNone', jump)} />
        {hasContent && (
          <Card style={styles.box}>
            {this.renderSection('资源等级评语', remarks, () => (
              <View style={styles.remarks}>{remarks.map((remark, index) => this.renderRemark(remark, index))}</View>
            ))}
            {this.renderSection('核心语法', syntaxs, () =>
              syntaxs.map((point, index) => (
                <GrammarCard key={index} data={point} onPress={() => this.emit('onPressSyntaxCell', point)} />
              )),
            )}
            {this.renderSection('核心单词', words, () => words.map((word, index) => this.renderWord(word, index)))}
          </Card>
        )}
      </>
    );
  }

  /**
   * Without a value nothing is drawn inside the page, yet the loading props are passed on in
   * either case. The bar does not wait for the value, so the player can be used while the level is
   * still loading.
   */
  override renderChildren(): ReactNode {
    const { value } = this.state;
    const { showController } = this.props.args;
    return (
      <Page {...this.loading} bottom={showController === true && <PlayerBar onPress={(event) => this.emit(event)} />}>
        {value && this.renderLevel(value)}
      </Page>
    );
  }
}

/**
 * The offsets of the head belong together. In units of G_DP the picture is 216 high, the cover
 * reaches from 154 to 154 + 46 = 200 and so lies on its lower part, and the title begins at 200 +
 * 26 = 226, just below it. Changing one of them means changing the others.
 */
const styles = StyleSheet.create({
  head: { alignSelf: 'center', width: G_DP(355), alignItems: 'center', marginTop: 10 },
  zone: { position: 'absolute', top: 0, width: G_DP(355), height: G_DP(216) },
  level: { position: 'absolute', top: G_DP(80), fontWeight: 'bold', color: '#FFF' },
  cover: {
    width: G_DP(46),
    height: G_DP(46),
    marginTop: G_DP(154),
    borderRadius: G_DP(23),
    overflow: 'hidden',
  },
  title: {
    marginTop: G_DP(26),
    paddingHorizontal: 20,
    ...ViewProps.TEXT_TITLE,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  // As wide as the picture at the top. The ribbons begin beside it.
  box: {
    marginHorizontal: G_DP(10),
    paddingHorizontal: ViewProps.SPACE,
    paddingBottom: ViewProps.SPACE,
    overflow: 'visible',
  },
  section: { marginTop: 6 },
  remarks: { padding: 12, borderRadius: ViewProps.CORNER_SMALL, backgroundColor: ViewProps.COLOR_BG, gap: 12 },
  remark: { flexDirection: 'row' },
  dot: { width: 8, height: 8, marginTop: 7, marginRight: 8, borderRadius: 4 },
  remarkTexts: { flex: 1, gap: 4 },
  remarkTitle: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  word: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  wordCover: { width: G_DP(62), height: G_DP(62), borderRadius: 8, overflow: 'hidden' },
  wordTexts: { flex: 1, marginLeft: 12, gap: 4 },
  wordText: { fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
