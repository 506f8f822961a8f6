import { Protocol } from '@/network/protocol/Protocol';
import type { Visitor } from './Stop';

/**
 * Brings the player into the new world as commander of his country's first legion, during a war.
 */
export async function setOut({ player, lord }: Visitor): Promise<void> {
  lord.isAbroad = true;
  await player.page.evaluate(
    (requests) => {
      for (const request of requests) globalThis.game.Connection.get().send(request);
    },
    [Protocol.C_2_S_NEWWORLD_GETSTATUS, Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST],
  );
  await player.page.waitForFunction(
    () => globalThis.game.Account.get().role.newWorld.cityMap.size > 0,
  );
}

/** Opens the map of the new world. */
export async function enterNewWorld(visitor: Visitor): Promise<void> {
  await setOut(visitor);
  await visitor.player.page.evaluate(
    (request) => globalThis.game.Connection.get().send(request),
    Protocol.C_2_S_NEWWORLD_ENTER,
  );
}
