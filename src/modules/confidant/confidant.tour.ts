/*
 * Lists the tour's stops for the confidants' screens. Some are reached by taps from another view,
 * others are given their data directly or prepared by a step that runs first. Where a view is seen
 * more than once, "as" tells the stops apart.
 */
import { type Stop, tour } from '@test/tour/Stop';

/** Id of 张星彩, whom a veteran account knows. */
const OF_THE_TERRACE = 101;

const TO_THE_WIFE = {
  see: 'CONFIDANT_WIFE_VIEW',
  from: 'MANSION_VIEW',
  // A dialogue about the pregnancy comes first.
  first: ({ player }) => player.pass(6),
  tap: 'btnWife',
} as const satisfies Stop;

export default tour(
  { see: 'CONFIDANT_VIEW', from: 'MANSION_VIEW', tap: 'btnConfidant' },
  { see: 'CONFIDANT_ONEKEY_FIND_VIEW', from: 'CONFIDANT_VIEW', tap: 'btnOneKeySearch' },
  { see: 'CONFIDANT_VIEW', as: 'terrace', from: 'CONFIDANT_VIEW', tap: 'btnTongQue' },
  {
    see: 'CONFIDANT_VIEW',
    as: 'lady',
    from: 'MANSION_VIEW',
    tap: ['btnConfidant', 'confidant_head_item'],
  },
  {
    see: 'CONFIDANT_FAMOUS_PANEL',
    from: 'CONFIDANT_VIEW',
    tap: ['confidant_head_item', 'btnSendFamous'],
  },
  { see: 'CONFIDANT_ONE_KEY_FAMOUS', from: 'CONFIDANT_FAMOUS_PANEL', tap: 'oneKeySendBtn' },
  {
    see: 'CONFIDANT_BEAUTY_VIEW',
    with: ({ confidant }) => [confidant.getTongQueData(101)],
  },
  { see: 'CONFIDANT_WELCOME_SET_VIEW' },
  {
    see: 'CONFIDANT_WELCOME_VIEW',
    // The callback runs inside the browser page, where this module's constants do not exist. The
    // id is therefore passed as an argument, and the connection is taken from the page's global
    // game object.
    first: ({ player }) =>
      player.page.evaluate((id) => {
        const { Connection, Protocol } = globalThis.game;
        Connection.get().send(Protocol.C_2_S_CONFIDANT_SET_WELCOME, { id });
      }, OF_THE_TERRACE),
  },
  {
    see: 'CONFIDANT_TALK_VIEW',
    with: ({ confidant }) => {
      const talkDesc = '今日风大，主公添件衣裳再出门。';
      return [Object.assign(confidant.newConfidantData(4)!, { talkDesc })];
    },
  },
  { see: 'CONFIDANT_APPEAR_EVENT_PANEL' },
  TO_THE_WIFE,
  // The birth is announced only once.
  { ...TO_THE_WIFE, as: 'again' },
);
