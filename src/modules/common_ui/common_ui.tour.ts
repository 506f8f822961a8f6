/*
 * Lists views for the tour: `see` entries say how to reach one, by arguments or by a tap, and
 * `miss` entries give the reason for leaving one out.
 */
import { tour } from '@test/tour/Stop';

/**
 * Empty functions fill the callback places among the arguments. The object for WON_VIEW is a
 * single prize, in the form that `WonView.init` takes.
 */
export default tour(
  { see: 'ADJUST_NUM_UI1', with: () => [99, () => {}] },
  { see: 'COMMON_ADJUST_ITEM_NUM_VIEW', with: () => [20, 15, () => {}] },
  { see: 'RES_WAY_VIEW', tap: 'resources/money/add' },
  {
    see: 'MESSAGE_BOX_VIEW',
    from: 'MOUDLE_EQUIP_DELEGATED',
    tap: 'appoint_silver/upLevelNode/ten',
  },
  { miss: 'COMMON_VIEW', why: 'the window of all tabs' },
  { miss: 'COMMON_HEAD_UI', why: 'a part of many screens' },
  { miss: 'COMMON_BOARD_VIEW', why: 'closes the game while it is maintained' },
  { miss: 'FIGHT_FORCE_PANEL', why: 'floats above the screens for moments' },
  { miss: 'PLACE_CLOUDS', why: 'pass above the screens for moments' },
  { miss: 'RECONNECT_VIEW', why: 'floats above the screens for moments' },
  { miss: 'TOP_LANTERN_BAR_UI', why: 'floats above the screens for moments' },
  { miss: 'NEW_WORLD_HELP_TEXT_VIEW', why: 'looks like MANSION_DESC_VIEW' },
  {
    see: 'WON_VIEW',
    with: [
      {
        title: '新地开放',
        name: '竞技场',
        quality: 7,
        picture: 'ui/scenes/won/building/arena',
        shape: 'building',
        saying: '比武争名，每日有赏',
      },
    ],
  },
);
