/*
 * Draws the small signs of the interface, such as arrows, tools, ticks, locks, player buttons and
 * device states, and pairs each with its file name. Most entries are one call to a shared helper:
 * `glyph` for a bare sign, `disc` or `shadeDisc` for a sign on a round ground, `chevron` or
 * `chevronIn` for an arrow. Where those don't fit, `still` gets a size and a function that returns
 * SVG markup in the same units. The local helpers cover shapes that come back in several sizes,
 * states or steps. They share nothing but the palette, so the order of the entries has no effect
 * on the drawings.
 */
import { colour } from '../colours.ts';
import { sign } from '../icons.ts';
import { type PictureTable, still } from '../picture.ts';
import { chevron, chevronIn, circle, disc, glyph, shadeDisc, stroke } from '../shapes.ts';

/** A tick box: an empty ring, or a full disc with a tick. */
const unticked = (size: number) =>
  still(
    size,
    size,
    () =>
      `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 1.25}" fill="${colour.white}" stroke="${colour.weak}" stroke-width="1.5"/>`,
  );
/**
 * The counterpart of `unticked`. Use the same size for both halves of a pair, as the table does
 * with 17, 18, 20 and 22, or the box changes size when it is tapped. The empty ring stops just
 * short of the edge: at size 22 its radius is 9.75 and half its line adds 0.75, which makes 10.5
 * of the 11 available.
 */
const ticked = (size: number) => disc('check-bold', size, 'accent', 'white', 0.6);

/**
 * A bare tick with no disc behind it, drawn as one line through three points: from the left side
 * just below the middle, down to the low corner at 38% of the width, then up to the top right. At
 * 14 by 10 that runs from 1.2, 5.2 through 5.32, 8.8 to 12.8, 1.2. The inset of 1.2 belongs to the
 * line width of 2: half the line is 1, so the ends stay inside the picture. A thicker line needs a
 * larger inset.
 */
const tick = (width: number, height: number) =>
  still(width, height, () =>
    stroke(`M1.2 ${height * 0.52}L${width * 0.38} ${height - 1.2}L${width - 1.2} 1.2`, colour.accent, 2),
  );

/** A sign with a plain white ground, for use on pictures and covers. */
const dragHandle = (size: number) => glyph('list-bold', size, 'weak');

/**
 * One frame of a sound sign: a dot with up to two arcs beside it. The counts 1, 2 and 3 give the
 * dot alone, the dot with one arc, and the whole sign, so three files together make a sequence
 * that grows outwards. A count above 3 looks the same as 3, and 0 leaves the picture empty. `left`
 * has the dot on the left with the arcs bulging to the right; `right` is its mirror image. The ink
 * is a colour value taken from `colour`.
 */
const waves = (direction: 'left' | 'right', count: number, ink: string) =>
  still(18, 18, () => {
    // Keep these ordered from the dot outwards, because `slice` takes them from the front; in
    // another order the first frame would show a loose arc. All three are centred on y 9, the
    // middle of the 18 high picture: the arcs run from 5.2 to 12.8 and from 2.2 to 15.8. A
    // quadratic curve goes only halfway to its control point, so the arcs reach x 8.8 and 13.5,
    // not 10.3 and 16.
    const arcs = [
      circle(4, 9, 1.9, ink),
      stroke('M7.3 5.2Q10.300 9 7.3 12.800', ink, 1.9),
      stroke('M11 2.200Q16 9 11 15.800', ink, 1.9),
    ];
    // SVG applies the transform nearest the shape first, so the drawing is mirrored around x 0 and
    // then moved back by the picture's width: x becomes 18 - x, and the dot goes from 4 to 14.
    // With the mirroring alone it would land at -4, out of sight. The 18 has to follow the width
    // given to `still`. The space before `transform` separates the attribute from the tag name.
    const flip = direction === 'right' ? ' transform="translate(18 0) scale(-1 1)"' : '';
    return `<g${flip}>${arcs.slice(0, count).join('')}</g>`;
  });

/** A microphone with as many level bars as the voice is loud; 1 is the loudest of six. */
const soundVolume = (index: number) =>
  still(75, 70, () => {
    // Turns the file number round into a number of lit bars: 1 gives 6, 4 gives 3 and 6 gives 1.
    // The table uses 1 to 6, so at least one bar is lit in each picture; 7 would light none.
    const level = 7 - index;
    // Step 0 is the lowest and shortest bar. Each further step sits 9 higher and is 3.6 wider, so
    // the tops go from 55 up to 10 and the widths from 8 to 26. The widest bar ends at 73, inside
    // the width of 75, which leaves no room for a seventh at this spacing. Bars beyond the level
    // are drawn faintly and not left out, so the outline stays the same from one loudness to the
    // next. At level 3, steps 0 to 2 are solid and steps 3 to 5 have an opacity of 0.25.
    const bars = Array.from(
      { length: 6 },
      (_, step) =>
        `<rect x="47" y="${55 - step * 9}" width="${8 + step * 3.6}" height="5" rx="2.5" fill="#fff" fill-opacity="${step < level ? 1 : 0.25}"/>`,
    );
    // The microphone's square runs from -7 to 55 across and from 4 to 66 down. It is centred in
    // the height of 70, as are the bars, which span 10 to 60. The square hangs over the left edge
    // on purpose of the layout: it brings the sign closer to that side and makes room for the
    // bars. Since the bars start at 47, the two areas overlap by 8, and the bars come later in the
    // markup so that they are painted on top.
    return sign('microphone-fill', -7, 4, 62, colour.white) + bars.join('');
  });

/**
 * Fills a 16 by 16 picture with one sign, edge to edge. Despite its name it also serves the SIM
 * card and signal pictures. It takes a colour value such as `colour.green`, where the entries for
 * `glyph` mostly give a palette name. The charge sign doesn't go through here because its picture
 * is 10 by 12: there a sign of size 13 is placed at -1.5 and -0.5, which centres it and lets its
 * square overhang evenly on opposite sides.
 */
const deviceWifi = (name: string, ink: string) => still(16, 16, () => sign(name, 0, 0, 16, ink));

/**
 * The keys are file names, so odd spellings such as `book_delectWish` stay as they are. Pairs for
 * two states keep one size and change only the ink or the filled form of the sign, so nothing
 * jumps when the state changes; edit both halves together. Calls that name no ink take the
 * helper's default. Hand-drawn outlines allow for half their line: the ring of `close_white.png`
 * has radius 18.9 plus 0.9, which is 19.8 of 20, and its cross of 18 starts at 11 to leave 11 on
 * each side.
 */
export const signs: PictureTable = {
  // Arrows
  'icon_navi_back.png': chevron('left', 8, 16, 'title', 2),
  'icon_navi_back_1.png': chevron('left', 8, 16, 'white', 2),
  'icon_navi_back_2.png': chevron('left', 8, 16, 'title', 2),
  'icon_navi_black_back.png': chevron('left', 8, 16, 'title', 2),
  'black_back.png': chevron('left', 8, 16, 'title', 2),
  'arrow_gray.png': chevronIn(12, 'right'),
  'arrow_gray_up.png': chevron('up', 10, 6),
  'arrow_gray_down.png': chevron('down', 10, 6),
  'arrow_white.png': chevronIn(24, 'left', 'white'),
  'arrow_yellow.png': chevronIn(12, 'right', 'accent'),
  'arrow_yellow_up.png': chevron('up', 14, 7, 'accent', 2),
  'arrow_yellow_down.png': chevron('down', 14, 7, 'accent', 2),
  'icon_arrow_right.png': chevronIn(12, 'right'),
  'icon_arrow_up.png': chevron('up', 12, 7),
  'icon_arrow_down.png': chevron('down', 12, 7),
  'icon_cell_forward.png': chevronIn(9, 'right'),
  'icon_cell_down.png': chevron('down', 11, 6),
  'icon_group_up.png': chevron('up', 10, 6),
  'icon_right_yellow_arrow.png': chevronIn(12, 'right', 'accent'),
  'icon_right_2.png': chevronIn(12, 'right', 'white'),
  'icon_down_black_arrow.png': chevron('down', 11, 6, 'title', 2),
  'icon_down_white_arrow.png': chevron('down', 11, 6, 'white', 2),
  'icon_down_bold.png': chevron('down', 12, 7, 'body', 2.4),
  'edify_arrow_down.png': chevron('down', 12, 7),
  'edify_arrow_up.png': chevron('up', 12, 7),
  'edify_more.png': chevronIn(14, 'right'),
  'book_right.png': chevronIn(14, 'right', 'title'),
  'icon_arrow_right_solid.png': glyph('caret-right-fill', 14, 'subtitle'),
  'icon_resource_level_arrow.png': still(
    18,
    14,
    () => `<path d="M7.400 1.600Q9 -.6 10.600 1.600L18 14H0Z" fill="${colour.white}"/>`,
  ),
  'edify_back.png': shadeDisc('caret-left-bold', 30, 0.5),
  'back_invert.png': shadeDisc('caret-left-bold', 30, 0.5),
  'subject_main_oral_enter.png': disc('caret-right-bold', 20, 'accent', 'white', 0.6),

  // Navigation bar and tools
  'icon_navi_close_1.png': glyph('x', 24, 'title'),
  'icon_navi_more.png': glyph('dots-three-bold', 24, 'title'),
  'icon_navi_share_1.png': glyph('share-network', 22, 'white'),
  'icon_navi_share_2.png': glyph('share-network', 22, 'title'),
  'share_white.png': glyph('share-network', 25, 'white'),
  'share_gray.png': glyph('share-network', 24, 'title'),
  'share_invert.png': shadeDisc('share-network', 30),
  'more_bg_gray.png': shadeDisc('dots-three-bold', 30, 0.7),
  'more_bg_white.png': glyph('dots-three-bold', 30, 'title'),
  'group_doc.png': shadeDisc('file-text', 30),
  'group_doc_black.png': glyph('file-text', 24, 'title'),
  'icon_about.png': glyph('question', 22, 'title'),
  'icon_commom_help_1.png': glyph('question', 22, 'title'),
  'ui_query_icon.png': glyph('question', 22, 'subtitle'),
  'icon_group_tool_calendar.png': glyph('calendar-dots', 25),
  'icon_group_tool_rank.png': glyph('ranking', 25),
  'icon_group_tool_share.png': glyph('share-network', 25),
  'group_adjust_icon.png': glyph('sliders-horizontal', 25),
  'group_nfc.png': glyph('contactless-payment', 25),
  'edify_table.png': glyph('calendar-dots', 18),
  'edify_set.png': glyph('gear-six', 24, 'title'),
  'baby_setting_msg.png': glyph('chat-circle-dots', 24, 'title'),
  'book_month_statistic.png': glyph('chart-bar', 20, 'title'),
  'icon_group_add.png': glyph('plus-circle', 24, 'title'),
  'icon_family_baby_add.png': glyph('user-plus', 22, 'title'),
  'searchIcon.png': glyph('magnifying-glass', 14, 'subtitle'),
  'ui_bar_search.png': glyph('magnifying-glass', 16, 'subtitle'),
  'search_baby.png': glyph('magnifying-glass', 18, 'subtitle'),
  'icon_config_refresh.png': glyph('arrow-clockwise', 16, 'accent'),
  'icon_retry.png': glyph('arrow-clockwise', 18, 'white'),
  'icon_setting_simple_mode_sort.png': glyph('arrows-down-up', 16, 'accent'),
  'cm_edit_icon.png': glyph('pencil-simple', 16, 'accent'),
  'icon_edit_1.png': glyph('pencil-simple', 16, 'subtitle'),
  'icon_baby_edit.png': disc('pencil-simple-fill', 18, 'accent'),
  'book_lang_switch.png': glyph('translate', 18),
  'icon_notification.png': glyph('bell-ringing', 14, 'accent'),
  'icon_comment.png': glyph('chat-circle-dots', 14, 'subtitle'),
  'icon_moment_comment.png': glyph('chat-circle-dots', 18, 'subtitle'),
  'icon_moment_unlike.png': glyph('thumbs-up', 18, 'subtitle'),
  'icon_moment_liked.png': glyph('thumbs-up-fill', 18, 'accent'),
  'baidu_out_link.png': glyph('link-simple', 20, 'accent'),
  'baidu_down_device.png': glyph('download-simple', 22),
  'baidu_collect.png': glyph('star', 22),
  'baidu_push_device.png': glyph('play-circle', 22),
  'baidu_transfer.png': glyph('copy', 22),
  'baidu_add_edify.png': glyph('headphones', 22),
  'baidu_sort.png': glyph('sort-descending', 20),
  'baidu_down_list.png': glyph('tray-arrow-down', 22),
  'baidu_code.png': glyph('password', 20),
  'icon_phone_dial_out.png': glyph('phone-outgoing', 16, 'subtitle'),
  'book_wish_gray.png': glyph('heart', 18, 'subtitle'),
  'book_delectWish.png': glyph('heart-fill', 18, 'warning'),
  'book_cart_gray.png': glyph('shopping-cart', 18, 'subtitle'),

  // Numbers of plays, likes, tracks
  'icon_album_tracks.png': glyph('playlist', 14, 'subtitle'),
  'icon_album_track_cell_play_count_1.png': glyph('play-circle', 14, 'subtitle'),
  'icon_album_track_cell_faveritor_count_1.png': glyph('heart', 14, 'subtitle'),
  'find_main_play_count.png': glyph('play-circle', 14, 'subtitle'),
  'find_main_sign_no_fav.png': glyph('heart', 14, 'subtitle'),
  'icon_tarck_time.png': glyph('clock', 14, 'subtitle'),
  'group_coupon.png': glyph('ticket', 16, 'accent'),
  'group_joincnt.png': glyph('users', 16, 'subtitle'),
  'group_punch_gray.png': glyph('calendar-check', 16, 'subtitle'),
  'group_punch_white.png': glyph('calendar-check', 16, 'white'),

  // Add, remove, close
  'add_white.png': glyph('plus-bold', 20, 'white'),
  'add_yellow.png': glyph('plus-bold', 14, 'accent'),
  'add_pic.png': glyph('camera-plus', 36, 'subtitle'),
  'delete_pic.png': disc('x-bold', 18, 'warning', 'white', 0.55),
  'close_white.png': still(
    40,
    40,
    () =>
      `<circle cx="20" cy="20" r="18.900" fill="none" stroke="#fff" stroke-width="1.800"/>` +
      sign('x-bold', 11, 11, 18, colour.white),
  ),
  'group_item_delete.png': still(
    40,
    40,
    () =>
      `<circle cx="20" cy="20" r="18.900" fill="none" stroke="#fff" stroke-width="1.800"/>` +
      sign('x-bold', 11, 11, 18, colour.white),
  ),
  'group_searc_delete.png': disc('x-bold', 15, 'weak', 'white', 0.56),
  'icon_alert_close.png': glyph('x', 14, 'subtitle'),
  'icon_setting_add.png': disc('plus-bold', 20, 'green', 'white', 0.6),
  'icon_setting_delete.png': disc('minus-bold', 20, 'warning', 'white', 0.6),
  'icon_topic_add_idea_2.png': disc('plus-bold', 22, 'accent', 'white', 0.6),
  'icon_edify_plus.png': disc('plus-bold', 24, 'accent', 'white', 0.56),
  'icon_edify_reduce.png': disc('minus-bold', 24, 'weak', 'white', 0.56),
  'book_delect.png': glyph('link-break', 20),
  'ui_delete_big.png': glyph('trash', 24),
  'ui_restore_course.png': glyph('arrow-counter-clockwise', 24),
  'edify_voice_manager_add.png': glyph('plus-circle', 24),
  'edify_voice_manager_delete.png': glyph('trash', 24),
  'edify_voice_manager_save.png': glyph('floppy-disk', 24),
  'edify_voice_manager_sort.png': glyph('sort-ascending', 24),

  // Sorting
  'icon_setting_sort.png': dragHandle(20),
  'edify_sort_tag.png': dragHandle(22),
  'ui_edify_custom_voice_sort.png': dragHandle(22),
  'guard_entrance_edit.png': dragHandle(22),
  'edify_sort_1_nor.png': glyph('hand-grabbing', 28, 'subtitle'),
  'edify_sort_1_sel.png': glyph('hand-grabbing', 28, 'accent'),
  'edify_sort_2_nor.png': glyph('shuffle', 28, 'subtitle'),
  'edify_sort_2_sel.png': glyph('shuffle', 28, 'accent'),
  'edify_sort_3_nor.png': glyph('vinyl-record', 28, 'subtitle'),
  'edify_sort_3_sel.png': glyph('vinyl-record', 28, 'accent'),
  'edify_sort_4_nor.png': glyph('text-aa', 28, 'subtitle'),
  'edify_sort_4_sel.png': glyph('text-aa', 28, 'accent'),
  'edify_sort_5_nor.png': glyph('folders', 28, 'subtitle'),
  'edify_sort_5_sel.png': glyph('folders', 28, 'accent'),
  'edify_sort_6_nor.png': glyph('folder-simple', 28, 'subtitle'),
  'edify_sort_6_sel.png': glyph('folder-simple', 28, 'accent'),

  // Ticks
  'book_push_select.png': ticked(22),
  'book_push_unselect.png': unticked(22),
  'book_push_unselect2.png': unticked(22),
  'book_isSelect.png': ticked(22),
  'book_unSelect.png': unticked(22),
  'group_punch_yellow.png': ticked(20),
  'icon_group_selected.png': ticked(17),
  'icon_group_unselect.png': unticked(17),
  'icon_config_checked.png': ticked(18),
  'icon_config_uncheck.png': unticked(18),
  'icon_setting_checked.png': ticked(20),
  'icon_setting_uncheck.png': unticked(20),
  'icon_record_note_checked.png': ticked(17),
  'icon_record_note_uncheck.png': unticked(17),
  'record_note_icon_checked.png': ticked(20),
  'record_note_icon_uncheck.png': unticked(20),
  'book_select.png': tick(14, 10),
  'icon_config_item_success.png': disc('check-bold', 20, 'green', 'white', 0.6),
  'icon_success_1.png': disc('check-bold', 18, 'green', 'white', 0.6),
  'memory_qa_correct.png': disc('check-bold', 24, 'green', 'white', 0.6),
  'memory_qa_wrong.png': disc('x-bold', 24, 'warning', 'white', 0.56),
  'icon_config_step_running.png': glyph('circle-notch-bold', 20, 'accent'),
  'icon_dotted_select.png': still(
    14,
    14,
    () => circle(7, 7, 7, colour.yellow, 0.35) + circle(7, 7, 4.5, colour.yellow),
  ),
  'icon_dotted_not_select.png': still(14, 14, () => circle(7, 7, 4.5, '#A497FA')),
  'icon_dotted_fail.png': still(14, 14, () => circle(7, 7, 7, colour.red, 0.35) + circle(7, 7, 4.5, colour.red)),
  'group_punch.png': disc('check-bold', 15, 'accent', 'white', 0.62),
  'group_no_punch.png': unticked(15),

  // Locks
  'group_locked.png': glyph('lock-fill', 22, 'weak'),
  'group_locked_white.png': glyph('lock-fill', 24, 'white'),
  'group_mode_lock_2.png': glyph('lock', 18, 'subtitle'),
  'track_state_locked.png': glyph('lock', 20, 'subtitle'),
  'subject_map_node_lock.png': disc('lock-fill', 22, 'subtitle'),
  'subject_map_node_done.png': disc('check-bold', 22, 'green', 'white', 0.6),
  'sign_locked.png': glyph('lock-fill', 18, 'accent'),
  'sign_finished.png': glyph('check-circle-fill', 18, 'weak'),
  'sign_unfinished.png': glyph('x-circle-fill', 18, 'weak'),

  // Show, hide, brightness
  'icon_setting_show.png': glyph('eye', 20, 'accent'),
  'icon_setting_hide.png': glyph('eye-slash', 20, 'subtitle'),
  'baidu_set_look_enable.png': glyph('eye', 24, 'accent'),
  'baidu_set_look_unenable.png': glyph('eye-slash', 24, 'subtitle'),
  'icon_setting_brightness_min.png': glyph('sun-dim', 20, 'subtitle'),
  'icon_setting_brightness_max.png': glyph('sun', 24),

  // Playing and recording
  'play_black.png': shadeDisc('play-fill', 30, 0.5),
  'pause_black.png': shadeDisc('pause-fill', 30, 0.5),
  'icon_video_play.png': shadeDisc('play-fill', 50, 0.48),
  'icon_video_pause.png': shadeDisc('pause-fill', 50, 0.48),
  'video_play.png': glyph('pause-fill', 24, 'white'),
  'video_pause.png': glyph('play-fill', 24, 'white'),
  'icon_video_unfull.png': glyph('corners-in-bold', 20, 'white'),
  'edify_pause.png': disc('pause-fill', 44, 'weak', 'white', 0.5),
  'book_video_play.png': shadeDisc('play-fill', 40, 0.48),
  'book_playing.png': glyph('speaker-high-fill', 20, 'accent'),
  'icon_group_play_1.png': glyph('play-circle-fill', 16, 'accent'),
  'icon_controller_collect.png': glyph('heart', 24, 'title'),
  'icon_controller_last.png': glyph('skip-back', 24, 'title'),
  'icon_controller_next.png': glyph('skip-forward', 24, 'title'),
  'icon_controller_remote.png': glyph('broadcast', 24, 'title'),
  'record_note_icon_play.png': disc('play-fill', 44, 'accent', 'white', 0.5),
  'record_note_icon_pause.png': disc('pause-fill', 44, 'accent', 'white', 0.5),
  'record_note_icon_remote.png': glyph('broadcast', 24, 'title'),
  'record_note_icon_wechat.png': glyph('chat-circle-dots', 24, 'title'),
  'icon_record_note_history.png': glyph('clock-counter-clockwise', 24, 'title'),
  'icon_record_note_collected.png': glyph('heart-fill', 24, 'accent'),
  'icon_record_note_uncollect.png': glyph('heart', 24, 'title'),
  'record_note_icon_eval_play.png': disc('play-fill', 28, 'accent', 'white', 0.5),
  'record_note_icon_eval_pause.png': disc('pause-fill', 28, 'accent', 'white', 0.5),
  'icon_record_note_record_last.png': disc('skip-back-fill', 48, 'split', 'body', 0.46),
  'icon_record_note_record_next.png': disc('skip-forward-fill', 48, 'split', 'body', 0.46),
  'icon_record_note_record_complete.png': disc('check-bold', 48, 'green', 'white', 0.5),
  'icon_record_note_record_start.png': disc('microphone-fill', 68, 'accent', 'white', 0.5),
  'icon_record_note_record_pause.png': disc('stop-fill', 68, 'warning', 'white', 0.44),
  'icon_record_mic_1.png': still(50, 70, () => sign('microphone-fill', -7, 3, 64, colour.white)),
  'icon_record_voice_canel_1.png': disc('x-bold', 40, 'white', 'accent', 0.5),
  'icon_change_input_type_1_1.png': glyph('keyboard', 28, 'title'),
  'icon_change_input_type_1_2.png': glyph('microphone', 28, 'title'),
  'icon_sound_volume_1.png': soundVolume(1),
  'icon_sound_volume_2.png': soundVolume(2),
  'icon_sound_volume_3.png': soundVolume(3),
  'icon_sound_volume_4.png': soundVolume(4),
  'icon_sound_volume_5.png': soundVolume(5),
  'icon_sound_volume_6.png': soundVolume(6),
  'icon_voice_left_ripple_1.png': waves('left', 1, colour.body),
  'icon_voice_left_ripple_2.png': waves('left', 2, colour.body),
  'icon_voice_left_ripple_3.png': waves('left', 3, colour.body),
  'icon_voice_right_ripple_1.png': waves('right', 1, colour.title),
  'icon_voice_right_ripple_2.png': waves('right', 2, colour.title),
  'icon_voice_right_ripple_3.png': waves('right', 3, colour.title),
  'icon_oral_play_flag.png': waves('left', 1, colour.accent),
  'icon_oral_play_flag_1.png': waves('left', 2, colour.accent),
  'icon_oral_play_flag_2.png': waves('left', 3, colour.accent),
  'subject_oral_play_sound.png': glyph('speaker-high-fill', 24, 'accent'),
  'subject_oral_btn_stop.png': disc('stop-fill', 72, 'warning', 'white', 0.42),
  'subject_oral_next_btn.png': disc('arrow-right-bold', 72, 'accent', 'white', 0.46),
  'subject_oral_re_btn.png': disc('arrow-counter-clockwise-bold', 72, 'blue', 'white', 0.46),
  'subject_oral_node_btn.png': disc('microphone-fill', 81, 'accent', 'white', 0.5),
  'subject_main_close.png': disc('x-bold', 32, 'white', 'body', 0.5),
  'subject_pic_book_close.png': shadeDisc('x-bold', 30, 0.5),

  'icon_address_book.png': glyph('address-book-bold', 24, 'accent'),
  'icon_copy.png': glyph('copy-bold', 16, 'accent'),

  // Warnings
  'icon_voice_send_failed_1.png': glyph('warning-circle-fill', 18, 'warning'),
  'icon_voice_send_failed_2.png': glyph('warning-circle-fill', 18, 'warning'),

  // State of a device
  'baby_device_wifi.png': deviceWifi('wifi-high-bold', colour.green),
  'baby_wifi_off.png': deviceWifi('wifi-slash-bold', colour.subtitle),
  'baby_device_sim.png': deviceWifi('sim-card-bold', colour.green),
  'baby_signal_esim.png': deviceWifi('cell-signal-full-fill', colour.green),
  'baby_charge_icon.png': still(10, 12, () => sign('lightning-fill', -1.5, -0.5, 13, colour.yellow)),
  'remote_power_bg.png': still(
    24,
    12,
    () =>
      '<rect x=".7" y=".7" width="20" height="10.600" rx="3" fill="none" stroke="#fff" stroke-width="1.400"/><path d="M22 4.200Q24 4.200 24 6T22 7.800Z" fill="#fff"/>',
  ),

  // Trends
  'letter_increase.png': glyph('trend-up-bold', 18, 'green'),
  'letter_fair.png': glyph('minus-bold', 18, 'weak'),
  'letter_decrease.png': glyph('trend-down-bold', 18, 'warning'),

  // Tabs of the net disk
  'bd_tabbar_File_Select.png': glyph('folder-simple-fill', 26, '#49A2F8'),
  'bd_tabbar_File_unSelect.png': glyph('folder-simple', 26, 'subtitle'),
  'bd_tabbar_collect_select.png': glyph('star-fill', 26, '#49A2F8'),
  'bd_tabbar_collect_unselect.png': glyph('star', 26, 'subtitle'),
  'bd_tabbar_pan_select.png': glyph('users-three-fill', 26, '#49A2F8'),
  'bd_tabbar_pan_unselect.png': glyph('users-three', 26, 'subtitle'),
  'bd_tabbar_space_select.png': glyph('key-fill', 26, '#49A2F8'),
  'bd_tabbar_space_unselect.png': glyph('key', 26, 'subtitle'),
};
