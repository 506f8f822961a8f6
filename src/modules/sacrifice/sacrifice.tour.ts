/*
 * Lists the views around the altar as stops, each with the place it starts from and what is tapped
 * to get there.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/**
 * Names the first stop by its view and its `as` label; later stops refer to it in `from`.
 */
const ALTAR = 'COLORFUL_ACTIVITY_VIEW sacrifice';
const GIFT = 'scrollview/view/content/SacrificeRewardItem';

/** Gives something, which earns points. */
async function give({ player }: Visitor): Promise<void> {
  await player.tap('COLORFUL_ACTIVITY_VIEW', GIFT);
  await player.settle(); // The server says first how many he has.
  await player.tap('COLORFUL_ACTIVITY_VIEW', 'btnSure');
  await player.see('MESSAGE_BOX_VIEW');
  // The message box gets a second before it is confirmed, and the gift another one before the tour
  // goes on.
  await player.pass(1);
  await player.tap('MESSAGE_BOX_VIEW', 'confirm');
  await player.pass(1);
}

export default tour(
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'sacrifice', with: [ACTIVITY_TYPE.SACRIFICE] },
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'gift', from: ALTAR, tap: GIFT },
  { see: 'SACRIFICE_DESC_VIEW', from: ALTAR, tap: 'btnDesc' },
  { see: 'SACRIFICE_RANK_VIEW', from: ALTAR, tap: 'rankBtn' },
  { see: 'SACRIFICE_RANK_VIEW', as: 'lords', from: ALTAR, tap: ['rankBtn', 'btn_1'] },
  { see: 'SACRIFICE_EXCHANGE_VIEW', from: ALTAR, first: give, tap: 'exchangeBtn' },
  { see: 'SACRIFICE_ONE_KEY_EXCHANGE_VIEW', from: 'SACRIFICE_EXCHANGE_VIEW', tap: 'exchange' },
);
