import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { GuideTargets } from '@/widgets/flows/GuideTargets';
import { ConflictBanner } from './ConflictBanner';
import { EdifySettingRow } from './EdifySettingRow';
import { SettingsCard } from './SettingsCard';

interface CoursePlanPageProps {
  name: string;
  /** How long it takes, with its unit. */
  days: string;
  /** What some of its times collide with. */
  conflict?: string | false;
  /** For the novice guide. */
  targets?: GuideTargets;
  onPressSure: () => void;
  /** What the course consists of. */
  children: ReactNode;
}

const NOTE = '已根据内容和宝宝作息排课（时间见简介），点“确定”课程即按推荐时间自动播放，如需修改，点“调整”。';

/** An official course before it joins: how long it takes, and when each part of it plays. */
export const CoursePlanPage = ({ name, days, conflict, targets, onPressSure, children }: CoursePlanPageProps) => (
  <Page
    bottom={
      <View ref={targets?.mark('join')}>
        <BottomBar>
          <NButton text="确定" onPress={onPressSure} />
        </BottomBar>
      </View>
    }
  >
    {conflict && <ConflictBanner text={conflict} />}
    <SettingsCard>
      <EdifySettingRow title="课程名称" content={name} />
      <EdifySettingRow title="预计熏陶天数" content={days} />
    </SettingsCard>
    <Card isPadded>
      <Text style={ViewProps.TEXT_HEADING}>课程计划</Text>
      <Text style={styles.note}>{NOTE}</Text>
      {children}
    </Card>
  </Page>
);

const styles = StyleSheet.create({ note: { ...ViewProps.TEXT_NOTE, marginTop: 8 } });
