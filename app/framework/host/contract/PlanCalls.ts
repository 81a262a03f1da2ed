/** One item of the device's schedule that shall be carried out at once. */
interface ScheduleToExecute {
  uid: number | string;
  hour: number | string;
  minutes: number | string;
  remindType: number | string;
  content: unknown;
}

/** The listening plan of the current device. */
export interface PlanCalls {
  /** The plan has changed on the server: the device fetches it again. */
  setStudyPlanNeedRefresh(): void;
  /** Joins cells of the timetable that follow each other. */
  getMergeEdifyDurationCell(cells: object[]): Promise<object[]>;
  /** The host's page for a time of this album, which keeps off the cells; the time comes as `edifyTimeModify`. */
  goToAddEdifyTimeAndDate(album: object, cells: object[]): void;
  sendExecuteSchedule(item: ScheduleToExecute): void;
  /** The device plays this lesson of its plan now. */
  doDevicePlanSlice(index: number, start: string, albumId: number | string): void;
  doEdifyContinue(entry: object): void;
  /** Adds an album, given as JSON text. */
  joinToCalendar(album: string): void;
}
