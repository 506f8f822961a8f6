/*
 * Describes a test tour of the new world's land pages as a list of stops. The setup function puts
 * the running game into the new-world state and sends one request, and it belongs to the first
 * stop. The other stops name the view they start from and what is tapped there.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';

/** Brings the player into the new world, with his actions on its lands. */
async function setOut({ player, lord }: Visitor): Promise<void> {
  lord.isAbroad = true;
  // The callback runs inside the browser page, where this module's imports don't exist, so the
  // status and the request are handed over as arguments.
  await player.page.evaluate(
    ([status, request]) => {
      const { Account, Connection } = globalThis.game;
      Account.get().role.newWorld.playerStatus = status;
      Connection.get().send(request);
    },
    [
      NEW_WORLD_PALYER_STATUS.NEW_WORLD,
      Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO,
    ] as const,
  );
}

export default tour(
  { see: 'NEW_WORLD_RESOURCE_VIEW', first: setOut },
  { see: 'NEW_WORLD_PAGE_VIEW', from: 'NEW_WORLD_RESOURCE_VIEW', tap: [] },
  {
    see: 'NEW_WORLD_LAND_INFO_VIEW',
    from: 'NEW_WORLD_RESOURCE_VIEW',
    tap: 'new_world_land_item',
    isFine: 'bare number',
  },
  {
    see: 'NEW_WORLD_SINGLE_LAND_INFO_VIEW',
    from: 'NEW_WORLD_RESOURCE_VIEW',
    tap: ['right', 'right', 'right', 'right', 'new_world_land_item'],
  },
  { see: 'NEW_WORLD_NOTICE_VIEW', from: 'NEW_WORLD_RESOURCE_VIEW', tap: 'notices' },
);
