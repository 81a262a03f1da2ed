/*
 * Draws the oral practice from the one practice object it is given and reports presses as events,
 * which the controller turns into the next practice. Until the exercise is prepared it shows the
 * loading part, afterwards a card with the sentence, the praise and the buttons. The volume takes
 * a shorter way, straight to the meter through a ref.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView } from '@/framework';
import { StayAwake } from '@/framework/screen/StayAwake';
import { ImageView } from '@/widgets/basic/ImageView';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { HEAD_HEIGHT, PAGE_TOP } from '../../../widgets/pageTop';
import { BUTTONS_HEIGHT, OralButtons } from './OralButtons';
import { OralCard } from './OralCard';
import { OralLoading } from './OralLoading';
import { goesOn, isLast, type OralPractice } from './OralPractice';
import { OralPraise } from './OralPraise';
import { OralVolumeMeterView } from './OralVolumeMeterView';

interface SubjectOralEvents {
  onBack: [];
  /** The exercise is there, and maybe a new user is led on. */
  onPrepared: [isGuided: boolean];
  /** The child wants to hear the sentence, and reads it then. */
  onListen: [];
  /**
   * The controller answers with onStartOral, so the same event begins a recording when none is
   * running and ends one that is.
   */
  onStopOral: [];
  /** The sentence is done: its card flies away. */
  onNext: [];
  /** The next sentence can come, or the end. */
  doNextOral: [];
}

/** Draws the practice as it is; nothing here knows what comes next. */
export class SubjectOralView extends BasePageView<object, SubjectOralEvents, { practice?: OralPractice }> {
  override hasIPhoneXBottom = true;
  /**
   * Empty until the first refreshPractice; renderChildren takes that for 'loading'.
   */
  override state: { practice?: OralPractice } = {};

  /**
   * Open to the controller, which shows its guide on these targets. The 'start' target is marked
   * in renderSentence, so it isn't there while loading.
   */
  readonly targets = new GuideTargets();
  private readonly meter = createRef<OralVolumeMeterView>();

  refreshPractice(practice: OralPractice): void {
    this.setState({ practice });
  }

  /**
   * Volumes don't go through the state of this page, so a new one redraws the meter alone. The
   * meter is mounted only while recording; a volume that comes before or after finds no ref and is
   * dropped.
   */
  refreshVolumeMeter(volume: number): void {
    this.meter.current?.refreshVolumeMeter(volume);
  }

  /** The last sentence has no next one to make room for. */
  private goOn(practice: OralPractice): void {
    // Otherwise 'onNext' makes the stage 'moving', the card leaves, and its onGone emits the
    // 'doNextOral' that the last sentence emits here directly.
    this.emit(isLast(practice) ? 'doNextOral' : 'onNext');
  }

  /**
   * The index is the key of the card, so the next sentence gets a fresh card instead of the one
   * that has just moved away. The sentence can be played from its card only at 'ready', and the
   * meter lies over the card without catching touches.
   */
  private renderSentence(practice: OralPractice): ReactNode {
    const { stage, index, sections } = practice;
    const section = sections[index];
    return (
      <>
        <View style={styles.content}>
          <ImageView
            source={G_IMAGE('subject_oral_content_bg_1.png')}
            resizeMode="stretch"
            style={StyleSheet.absoluteFill}
          />
          {section && (
            <OralCard
              key={index}
              section={section}
              canPlay={stage === 'ready'}
              onPlay={() => this.emit('onListen')}
              isMoving={stage === 'moving'}
              onGone={() => this.emit('doNextOral')}
            >
              {stage === 'recording' && (
                <View pointerEvents="none" style={styles.meter}>
                  <OralVolumeMeterView ref={this.meter} />
                </View>
              )}
            </OralCard>
          )}
        </View>
        {stage === 'scored' && section && <OralPraise score={section.overall} />}
        <View style={styles.buttons}>
          <View ref={this.targets.mark('start')} collapsable={false}>
            <OralButtons
              practice={practice}
              onListen={() => this.emit('onListen')}
              onStop={() => this.emit('onStopOral')}
              onNext={() => this.goOn(practice)}
            />
          </View>
        </View>
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { practice } = this.state;
    const { stage = 'loading', index = 0, sections = [] } = practice ?? {};
    // A failed load keeps the loading part on the screen, but since the stage is its key, failing
    // and trying again each mount it anew.
    const isLoading = stage === 'loading' || stage === 'unloaded';
    // The index counts the sentences before the current one: of four, the last stands at 3/4 until
    // it is scored, and then the bar is full. The bar is hidden during loading, when there may be
    // no sentences to divide by.
    const isDone = practice && isLast(practice) && (stage === 'scored' || stage === 'finished');
    return (
      <View style={styles.page}>
        {practice && goesOn(practice) && <StayAwake />}
        <View style={styles.head}>
          <ImageView
            accessibilityLabel="返回"
            source={G_IMAGE('subject_node_english_back.png')}
            style={styles.back}
            onPress={() => this.emit('onBack')}
          />
          {!isLoading && (
            <ProgressBar
              label="练习进度"
              progress={isDone ? 1 : index / sections.length}
              color="#805D5A"
              style={styles.progress}
            />
          )}
        </View>
        {isLoading ? (
          <OralLoading
            key={stage}
            hasArrived={sections.length > 0}
            isRunning={stage === 'loading'}
            onPrepared={(isGuided) => this.emit('onPrepared', isGuided)}
          />
        ) : (
          this.renderSentence(practice!)
        )}
      </View>
    );
  }
}

/**
 * The progress bar gives up 100 of the width: 60 for the back button and 40 as space beside it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFF4E6' },
  head: { flexDirection: 'row', alignItems: 'center', marginTop: PAGE_TOP, height: HEAD_HEIGHT },
  back: { width: 60, height: HEAD_HEIGHT },
  progress: { width: G_WIN_WIDTH - 100, backgroundColor: '#F0E1CE' },
  content: { flex: 1 },
  meter: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  buttons: {
    height: BUTTONS_HEIGHT,
    marginBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
