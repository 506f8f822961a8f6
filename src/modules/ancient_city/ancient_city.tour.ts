/*
 * Describes a walk through the windows of the ancient city as a list of stops. Each stop names the
 * window to see, the stop it starts from, a change to the practice server's state if needed, and
 * the taps that lead there. Later stops build on earlier ones by name.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { LAST_FLOOR } from '@/rules/ancientCity';
import type { Meeting } from '../../../practice/game/ancient_city/Exploration';

/** Puts an encounter before the player's next step. */
const meet = (meeting: Meeting) => ({
  from: 'ANCIENT_CITY_EXPLORE' as const,
  first: ({ lord }: Visitor) => {
    // Needs a running exploration, hence the start from its screen. The wanted meeting comes first
    // and a troop after it; clearing present removes whatever still bars the way, so that the tap
    // on go reaches the new meeting.
    lord.exploration!['_ahead'] = [meeting, 'troop'];
    lord.exploration!.present = undefined;
  },
  tap: 'go',
});

/** Otherwise he is shown at the gate what he has brought with him. */
const goOut = ({ lord }: Visitor) => {
  lord.exploration = null;
};

export default tour(
  { see: 'ANCIENT_CITY', first: goOut },
  { see: 'ANCIENT_CITY_SWEEP', from: 'ANCIENT_CITY', tap: ['pass_item_1', 'sweep'] },
  { see: 'ANCIENT_CITY_ONE_KEY', from: 'ANCIENT_CITY', tap: 'one_key' },
  {
    see: 'ANCIENT_CITY_EXPLORE',
    from: 'ANCIENT_CITY',
    tap: ['pass_item_1', 'explore'],
  },
  { see: 'ANCIENT_CITY_MEET_NPC', ...meet('troop') },
  { see: 'ANCIENT_CITY_STRATEGY', from: 'ANCIENT_CITY_MEET_NPC', tap: 'gonglue' },
  { see: 'ANCIENT_CITY_MEET_PLAYER', ...meet('player') },
  { see: 'ANCIENT_CITY_MERCHANT', ...meet('jadeMerchant') },
  { see: 'ANCIENT_CITY_GOLD_MERCHANT', ...meet('goldMerchant') },
  { see: 'ANCIENT_CITY_BOX', ...meet('treasure') },
  { see: 'ANCIENT_CITY_REWARD', from: 'ANCIENT_CITY_BOX', tap: 'box' },
  {
    see: 'ANCIENT_CITY_EXPLORE',
    as: 'end',
    from: 'ANCIENT_CITY_EXPLORE',
    first: ({ lord }) => {
      // Skips the walk down: the last floor is done and a secret room found. This second view of
      // the same window is named end, so that the secret room can start from it.
      const atTheEnd = { floor: LAST_FLOOR, isThrough: true, room: 'found', isInterrupted: true };
      Object.assign(lord.exploration!, atTheEnd);
    },
    tap: 'go',
  },
  {
    see: 'ANCIENT_CITY_SECRET_ROOM',
    from: 'ANCIENT_CITY_EXPLORE end',
    first: ({ player }) => player.pass(3),
    tap: 'go',
  },
  { see: 'ANCIENT_CITY_FINAL_REWARD', from: 'ANCIENT_CITY_SECRET_ROOM', tap: 'leave' },
  {
    see: 'COMMON_REWARD_UI',
    from: 'ANCIENT_CITY',
    tap: ['pass_item_2', 'claim'],
  },
  {
    see: 'ANCIENT_CITY_ONE_KEY_REWARD',
    from: 'ANCIENT_CITY_ONE_KEY',
    tap: 'bottom_parent/one_key',
  },
);
