/*
 * Shows the name and play mode of an album plan, followed by the settings that its model offers.
 * The rows come from `getHighSetParams()` as pairs of key and value, and the same key picks the
 * title, names the guide target and goes back through `onPress` or `onExplain`. Values are not
 * edited here; the card keeps no more than whether the section is open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GuideTargets } from '@/widgets/flows/GuideTargets';
import type { AlgorithmKey, AlgorithmModel } from '../records/AlgorithmModel';
import { EdifySettingRow } from './EdifySettingRow';
import { EdifyShowAllButton } from './EdifyShowAllButton';
import { SettingsCard } from './SettingsCard';

interface AlgorithmCardProps {
  name: string;
  model: AlgorithmModel;
  /** The settings are folded at first, unless this says that they are open. */
  unfold?: boolean;
  /** Without it nobody can go back to an earlier day here. */
  hasProgress?: boolean;
  /** For the novice guide. */
  targets?: GuideTargets;
  onPress: (key: AlgorithmKey) => void;
  onExplain: (key: AlgorithmKey | 'algorithm') => void;
}

/**
 * Typed as a full record, so a new `AlgorithmKey` doesn't compile until it has a title here.
 */
const TITLES: Record<AlgorithmKey, string> = {
  repeat: '每首音频重复次数',
  cycle: '专辑循环播放次数',
  learnNewDays: '每周新课时间',
  learnNewCnt: '每次新学音频数',
  progress: '每日进度调整',
};

/**
 * Settings whose row gets an explanation button; the play mode has its own, which reports
 * 'algorithm'.
 */
const EXPLAINED: readonly AlgorithmKey[] = ['learnNewDays', 'learnNewCnt'];

/** How an older device goes through an album. */
export function AlgorithmCard(props: AlgorithmCardProps) {
  const { name, model, unfold, hasProgress = false, targets, onPress, onExplain } = props;
  // Left out, `unfold` gives an open section without a folding button; `false` starts folded and
  // `true` open, both with the button. It is read for the first render, so changing the prop later
  // doesn't fold or open the card.
  const [isOpen, setOpen] = useState(unfold ?? true);
  // Filtered before the length is checked below, so a model that offers nothing but `progress`
  // gets no folding button when that row is hidden.
  const settings = model.getHighSetParams().filter(([key]) => hasProgress || key !== 'progress');
  return (
    <SettingsCard>
      <EdifySettingRow title="课程名称" content={name} />
      <EdifySettingRow
        title="播放模式"
        content={model.getName()}
        onPressAbout={model.getTipsWithAlgorithm() ? () => onExplain('algorithm') : undefined}
      />
      {isOpen &&
        settings.map(([key, value]) => (
          <View key={key} ref={targets?.mark(key)}>
            <EdifySettingRow
              showMore
              title={TITLES[key]}
              content={key === 'progress' ? `第 ${value} 天` : value}
              onPressCell={() => onPress(key)}
              onPressAbout={EXPLAINED.includes(key) ? () => onExplain(key) : undefined}
            />
          </View>
        ))}
      {unfold !== undefined && settings.length > 0 && (
        <EdifyShowAllButton text="高级设置" unfold={isOpen} onPress={() => setOpen(!isOpen)} />
      )}
    </SettingsCard>
  );
}
