import { Protocol } from '@/network/protocol/Protocol';
import type { Visitor } from './Stop';

/** From now on he is in the new world, where he commands the first legion of his country, and there is war. */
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

/** He goes to its map. */
export async function enterNewWorld(visitor: Visitor): Promise<void> {
  await setOut(visitor);
  await visitor.player.page.evaluate(
    (request) => globalThis.game.Connection.get().send(request),
    Protocol.C_2_S_NEWWORLD_ENTER,
  );
}
