import { coin } from '../brand.ts';
import { device } from '../devices.ts';
import type { PictureTable } from '../picture.ts';
import { emblem, scene, tile } from '../shapes.ts';

/** What leads somewhere: functions of a device, cards of the home page, kinds of content. */
export const entrances: PictureTable = {
  // Guarding a device
  'guard_app_manage.png': tile('squares-four-fill', 'blue'),
  'guard_application_center.png': tile('storefront-fill', 'violet'),
  'guard_device_find.png': tile('crosshair-bold', 'warning'),
  'guard_ear_protection.png': tile('ear-fill', 'teal'),
  'guard_exclusive.png': tile('door-open-fill', 'accent'),
  'guard_eye_guard.png': tile('eye-fill', 'green'),
  'guard_location.png': tile('map-pin-fill', 'blue'),
  'guard_messages.png': tile('chat-text-fill', 'green'),
  'guard_password.png': tile('password-bold', 'violet'),
  'guard_phone.png': tile('phone-fill', 'green'),
  'guard_record_note.png': tile('microphone-fill', 'warning'),
  'guard_schedule.png': tile('calendar-check-fill', 'accent'),
  'guard_sleep.png': tile('moon-stars-fill', 'violet'),
  'guardSimpleMode.png': tile('circles-four-fill', 'teal'),

  // Kinds of files and content
  'guard_file.png': tile('folder-simple-fill', 'accent'),
  'guide_music.png': tile('music-notes-fill', 'violet'),
  'guide_vedio.png': tile('film-strip-fill', 'blue'),
  'baidu_audio.png': tile('music-notes-fill', 'violet'),
  'baidu_video.png': tile('film-strip-fill', 'blue'),
  'edify_icon_folder.png': tile('folder-simple-fill', 'accent', 80),
  'edify_icon_radio.png': tile('music-notes-fill', 'violet', 40),
  'record_note_icon_radio.png': tile('waveform-bold', 'violet', 40),
  'record_note_icon_custom_radio.png': tile('file-plus-fill', 'accent', 24),
  'cache_other.png': tile('dots-three-circle-fill', 'subtitle', 60),
  'icon_notification_system.png': tile('bell-fill', 'accent', 40),

  // Device home
  'device_home_guide.png': tile('book-open-text-fill', 'accent', 28),
  'device_home_manage.png': tile('gear-six-fill', 'blue', 28),
  'ic_device_home_schedule.png': emblem('spiral-calendar', 60),
  'ic_childlock_on.png': emblem('locked', 60),
  'ic_childlock_off.png': emblem('unlocked', 60),
  'ic_device_location_empty.png': scene(180, 120, { main: 'world-map', beside: 'round-pushpin', tone: 'blue' }),

  // Reading and listening
  'book_month_books.png': emblem('books', 42),
  'book_report_read_books.png': emblem('books', 44),
  'book_report_read_days.png': emblem('alarm-clock', 44),
  'book_report_read_count.png': emblem('open-book', 44),
  'book_report_interact_count.png': emblem('waving-hand', 44),
  'book_report_read_duration.png': emblem('hourglass-not-done', 44),
  'book_report_words.png': emblem('input-latin-letters', 44),
  'search_hot.png': emblem('fire', 14),
  'subject_map_study_report.png': emblem('bar-chart', 52),

  // Coins
  'sign_normal.png': emblem(coin, 24),
  'coin_record_total.png': emblem(coin, 28),
  'icon_vip_recharge.png': emblem('crown', 70),
  'award_free.png': emblem('wrapped-gift', 24),
  'award_pay.png': emblem('trophy', 24),

  // Ideas on a topic
  'icon_topic_add_idea_1.png': emblem('light-bulb', 48),
  'icon_topic_add_idea.png': emblem('thought-balloon', 48),

  // Devices
  'icon_device_k1.png': emblem((x, y, size) => device('k1', 'yellow', 'happy', x, y, size), 100),
  'icon_device_k1s.png': emblem((x, y, size) => device('k1', 'green', 'happy', x, y, size), 100),
  'icon_device_k1w.png': emblem((x, y, size) => device('watch', 'yellow', 'happy', x, y, size), 100),
  'icon_device_k2.png': emblem((x, y, size) => device('k2', 'blue', 'happy', x, y, size), 100),
  'icon_device_k2pro.png': emblem((x, y, size) => device('k2', 'violet', 'happy', x, y, size), 100),
  'icon_device_y1.png': emblem((x, y, size) => device('y1', 'yellow', 'happy', x, y, size), 100),
  'icon_device_vlkd2.png': emblem((x, y, size) => device('reader', 'orange', 'happy', x, y, size), 100),
  'icon_device_oled.png': emblem((x, y, size) => device('reader', 'blue', 'happy', x, y, size), 100),
};
