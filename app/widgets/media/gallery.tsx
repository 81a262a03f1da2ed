/*
 * Samples of the media widgets, each with a title and a function that renders it. The small
 * components before the list hold the state that a sample needs, such as a running animation, a
 * shared sound or the length of a recording. Samples that need the screen take its controller from
 * render and hand it on to what plays, records or closes. The texts and pictures at the top are
 * fixed input that brings out particular cases.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BaseController, DApplication, Text, ViewProps } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import { Button } from '../basic/Button';
import { VoiceRecorder } from '../flows/VoiceRecorder';
import type { WidgetSample } from '../gallery';
import { GifAnimateView } from './GifAnimateView';
import { HoldToTalkButton } from './HoldToTalkButton';
import { HtmlText } from './HtmlText';
import { IntroPage } from './IntroPage';
import { MovingPicture } from './MovingPicture';
import { RichText } from './RichText';
import { SoundWaves } from './SoundWaves';
import { VideoPlayer } from './VideoPlayer';
import { WebPage } from './WebPage';

/**
 * The button posts through window.ReactNativeWebView, which the phone's web view provides and the
 * browser's frame imitates, so one text serves both. `data` is a string of JSON inside the JSON
 * message, not an object. The script uses single quotes because double ones would end the onclick
 * attribute.
 */
const ARTICLE = `
  <h3>每天二十分钟，陪孩子爱上阅读</h3>
  <p>课程共 21 天，每天一个小任务：先听故事，再和爸爸妈妈一起读绘本，最后把孩子的朗读录下来。</p>
  <p>适合 3 到 6 岁的孩子。完成全部任务的家庭会收到一张证书。</p>
  <button style="height: 36px; padding: 0 16px; border: 0; border-radius: 18px; background: #ffb604; color: #fff"
    onclick="window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'doJump', data: '{}' }))">
    查看课程安排
  </button>`;

/**
 * The inner text sets only colour and weight, so its line height of 22 has to come from the text
 * around it. The p is there to be left out: its words say that tags without a meaning here don't
 * show.
 */
const NOTES =
  '<Text size="15" weight="bold" color="#26323F">购买须知</Text>' +
  '<View><Text lineheight="22">课程购买后<Text color="#FF7040" weight="600">不支持退款</Text>，请确认孩子的年龄适合再购买。' +
  '</Text></View><p>没有说明的标签不会显示</p><Text size="12" color="#98A5B3">有效期：购买后一年</Text>';

/**
 * Holds a link, a list and a script, whose words must neither run nor appear among the text.
 */
const RICH_TEXT =
  '<p>每个家庭<strong>限购一份</strong>，已是会员的用户请先查看<a href="https://m.velko.example/fh5/help/payment">支付说明</a>。</p>' +
  '<ul><li>电子商品不支持退换</li><li>到账可能有延迟，请耐心等候</li></ul>' +
  '<script>document.title = "这段脚本不会运行"</script>';

/**
 * The last picture also serves as the one at rest.
 */
const WAVES = [
  G_IMAGE('icon_voice_left_ripple_1.png'),
  G_IMAGE('icon_voice_left_ripple_2.png'),
  G_IMAGE('icon_voice_left_ripple_3.png'),
];

/**
 * The bundler answers with a number instead of an address; players accept both.
 */
const SAMPLE_VIDEO = require('./sample.mp4') as number;

function Waves() {
  // The view is kept as state, set by the ref itself, and is null until the animation has mounted;
  // hence the optional calls below.
  const [view, setView] = useState<GifAnimateView | null>(null);
  const [isRunning, setIsRunning] = useState(false);
  function toggle(): void {
    if (isRunning) view?.stop();
    else view?.run();
    setIsRunning(!isRunning);
  }
  return (
    <Button style={styles.voice} onPress={toggle}>
      <GifAnimateView ref={setView} images={WAVES} defaultImage={WAVES[2]} interval={400} />
      <Text style={styles.caption}>{isRunning ? '点击停止' : '点击播放'}</Text>
    </Button>
  );
}

const SONGS = ['小星星', '两只老虎'];

function Songs({ controller }: { controller: BaseController }) {
  // The initial function runs once, so both songs share one sound for as long as the component
  // lives. Each song is passed to toggle and to its waves as the same item, which tells the waves
  // whose sound it is.
  const [sound] = useState(() => new PageSound(controller));
  return SONGS.map((song) => (
    <Button
      key={song}
      accessibilityLabel={`播放${song}`}
      style={styles.voice}
      onPress={() => sound.toggle(`https://sounds.velko.example/${song}.mp3`, song)}
    >
      <SoundWaves sound={sound} item={song} />
      <Text style={styles.caption}>{song}</Text>
    </Button>
  ));
}

function Recorder({ controller }: { controller: BaseController }) {
  const [seconds, setSeconds] = useState(0);
  // setSeconds stays the same function over all renders, so a recorder made once can keep it for
  // its progress.
  const [recorder] = useState(() => new VoiceRecorder(controller, { microphone: 'take', onProgress: setSeconds }));
  const record = async (): Promise<void> => {
    // Clears the length of the recording before, which would otherwise stand until the first
    // progress.
    setSeconds(0);
    const recording = await recorder.record();
    // Without a recording the length goes back to 0; one of 3.24 seconds shows as 3.2.
    setSeconds(recording?.length ?? 0);
  };
  return (
    <View style={styles.text}>
      <HoldToTalkButton
        canRecord
        onStart={() => void record()}
        onEnd={(isCancelled) => (isCancelled ? recorder.cancel() : recorder.stop())}
      />
      <Text style={styles.caption}>{`${seconds.toFixed(1)} 秒`}</Text>
    </View>
  );
}

export const gallery: WidgetSample[] = [
  {
    title: '网页介绍（高度随内容）',
    // The toast names the type of the message, which is doJump for the button in the article.
    render: () => (
      <IntroPage
        source={{ html: ARTICLE, baseUrl: '' }}
        initHeight={50}
        onPressItem={({ type }) => DApplication.showToast(`网页消息：${type}`)}
      />
    ),
  },
  {
    title: '服务端提示文字',
    render: () => <HtmlText htmlText={NOTES} style={styles.text} />,
  },
  {
    title: '富文本',
    render: () => (
      <RichText html={RICH_TEXT} style={styles.text} onLinkPress={(address) => DApplication.showToast(address)} />
    ),
  },
  { title: '语音波纹', render: () => <Waves /> },
  { title: '一次播放一个声音', render: (controller) => <Songs controller={controller} /> },
  { title: '按住录音', render: (controller) => <Recorder controller={controller} /> },
  {
    title: '动图',
    render: () => (
      <View style={styles.pictures}>
        <MovingPicture name="gif_config_scaning.gif" style={styles.moving} />
        <MovingPicture name="loading_data.gif" style={styles.moving} />
      </View>
    ),
  },
  {
    title: '整页网页：无法打开',
    isPage: true,
    // The ending .invalid is reserved and never resolves, so loading fails and the page offers its
    // reload button.
    render: () => <WebPage source={{ uri: 'https://m.velko.invalid' }} style={styles.page} />,
  },
  {
    title: '全屏视频',
    isPage: true,
    render: (controller) => (
      <VideoPlayer
        url={SAMPLE_VIDEO}
        title="专家指导视频—小孩子为什么吃手？"
        onBackPress={() => controller.dissmissViewController()}
      />
    ),
  },
  {
    title: '全屏视频：加载失败',
    isPage: true,
    render: (controller) => (
      <VideoPlayer url="https://m.velko.example/missing.mp4" onBackPress={() => controller.dissmissViewController()} />
    ),
  },
];

const styles = StyleSheet.create({
  text: { marginHorizontal: 16 },
  voice: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, marginHorizontal: 16 },
  caption: { fontSize: 14, color: ViewProps.COLOR_BODY },
  pictures: { flexDirection: 'row', gap: 16, marginHorizontal: 16 },
  moving: { width: 140, height: 140 },
  page: { flex: 1 },
});
