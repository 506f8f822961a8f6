/*
 * Lists the legion's tabs and windows as stops for `tour`; some windows also name the page and the
 * node to tap. Every stop with a `tab` runs `setOut` first, which asks for the state of the new
 * world and the legion's details.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { Protocol } from '@/network/protocol/Protocol';

/** Brings the player into the new world as commander of his country's first legion. */
async function setOut({ player, lord }: Visitor): Promise<void> {
  lord.isAbroad = true;
  // The function runs in the browser and cannot reach this module's imports, so the request ids
  // are handed over as an argument.
  await player.page.evaluate(
    (requests) => {
      for (const request of requests) {
        globalThis.game.Connection.get().send(request);
      }
    },
    [Protocol.C_2_S_NEWWORLD_GETSTATUS, Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO],
  );
  // Waits for an id other than 0, so a player without a legion does not get past this point.
  await player.page.waitForFunction(
    () => globalThis.game.Account.get().role.legion.legionDetailInfo?.id,
  );
}

export default tour(
  { tab: 'MODULE_NEWWORLD_LEGION_RANK', first: setOut },
  {
    see: 'NEW_WORLD_LEGION_JOIN',
    from: 'MODULE_NEWWORLD_LEGION_RANK',
    tap: 'scroll/view/content/legion_rank_item',
  },
  { see: 'NEW_WORLD_CREATE_CROPS_VIEW' },
  { tab: 'MODULE_NEWWORLD_LEGION_INFO', first: setOut },
  {
    see: 'NEW_WORLD_LEGION_CHANGE_ICON',
    from: 'MODULE_NEWWORLD_LEGION_INFO',
    tap: 'btn_change_icon',
  },
  { see: 'NEW_WORLD_LEGION_SETTING', from: 'MODULE_NEWWORLD_LEGION_INFO', tap: 'btn_setting' },
  { see: 'NEW_WORLD_LEGION_RECRUIT', from: 'MODULE_NEWWORLD_LEGION_INFO', tap: 'btn_recruit' },
  { see: 'NEW_WORLD_LEGION_OCCUPANCY', from: 'MODULE_NEWWORLD_LEGION_INFO', tap: 'btn_all' },
  { tab: 'MODULE_NEWWORLD_LEGION_MEMBER', first: setOut },
  {
    see: 'NEW_WORLD_LEGION_CITY',
    with: [{ name: '老当益壮', accId: 5001, serverId: 's108' }],
  },
  { tab: 'MODULE_NEWWORLD_LEGION_TECH', first: setOut },
  { tab: 'MODULE_NEWWORLD_LEGION_APPLY', first: setOut },
);
