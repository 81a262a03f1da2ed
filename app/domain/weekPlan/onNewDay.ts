import dayjs from 'dayjs';
import type { BaseController } from '@/framework';

const findToday = (): string => dayjs().format('YYYY-MM-DD');

/** For pages that show today's plan: they may stay open over midnight, and the phone's clock may be set. */
export function onNewDay(page: BaseController, handler: () => void): void {
  let day = findToday();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = (): void => {
    clearTimeout(timer);
    timer = setTimeout(look, dayjs().add(1, 'day').startOf('day').diff());
    if (findToday() === day) return;
    day = findToday();
    handler();
  };
  look();
  page.on('return', look);
  page.endWithScreen({ remove: () => clearTimeout(timer) });
}
