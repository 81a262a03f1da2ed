/** What the page of a time hands back to a course that isn't saved yet. */
export interface SlotAnswer {
  isDelete?: boolean;
  index?: number;
  data?: {
    startTime: string;
    duration: number;
    showTime: string;
    week: number[];
    isConflict: false;
    volume: number;
  };
}
