import { Entity } from '@/framework/records/Entity';

export interface GuardNotice {
  noticeTime: string;
  msg: string;
}

export type GuardTime = 'amSchoolStart' | 'amSchoolEnd' | 'pmSchoolStart' | 'pmSchoolEnd' | 'homeDeadline';

/** When and where the way to school is guarded. Times are texts as 07:30; empty ones are not set. */
export class SchoolGuardEntity extends Entity {
  babyId = 0;
  enable = false;
  /** The network that tells that the child is home. */
  wifiName = '';
  homeDeadline = '';
  amSchoolStart = '';
  amSchoolEnd = '';
  pmSchoolStart = '';
  pmSchoolEnd = '';
  familyAddress = '';
  schoolAddress = '';
  updated = '';
  /** 0 is Sunday. */
  weekDays: number[] = [];
  notices: GuardNotice[] = [];

  setTime(name: GuardTime, time: string): void {
    this[name] = time;
  }

  /** What the server stores. For a first guard only the address names the child. */
  toBody(): object {
    const { original: _original, babyId, ...fields } = this;
    return { ...fields, ...(babyId !== 0 && { babyId }) };
  }
}

export const joinTimes = (start: string, end: string): string => `${start}-${end}`;
