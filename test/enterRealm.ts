/*
 * Joins a practice server with the given features and logs a player in who is already abroad, with
 * the windows and floating texts of the client silenced. The realm and the player's own warlord
 * are fetched from the server's side, so a test can act through the client and compare both.
 * Requests go out through act, time moves through pass.
 */
import '@/cache/role/roleModels';
import { vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection, type ValuesOf } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import type { Feature, Service } from '../practice/game/feature';
import formations from '../practice/game/formation/formations.feature';
import { realmOf, warlordOf } from '../practice/game/new_world/Realm';
import character from '../practice/game/role/character.feature';
import { joinPractice } from './joinPractice';

/** Lets a veteran into the new world of the practice server, where the war has begun. */
export function enterRealm(...features: Feature[]) {
  fillStaticData();
  // The root outlives a single call, so a second call finds the component and adds no other.
  if (!screen.root.getComponent(UpdateManager)) screen.root.addComponent(UpdateManager);
  vi.spyOn(UIManager.instance, 'show').mockReturnValue(undefined);
  vi.spyOn(UIManager.instance, 'showHyperText').mockReturnValue(undefined);
  vi.spyOn(UIManager.instance, 'ShowLanternTxt').mockReturnValue(undefined);
  let service: Service | undefined;
  // Adds nothing to the game: it only keeps the service handed to features, which realmOf and
  // warlordOf need below.
  const listen: Feature = (_player, own) => {
    service = own;
  };
  const practice = joinPractice([listen, character, formations, ...features], true);
  practice.player.isAbroad = true;
  Account.get().role.resetVars();
  const act = <Message extends object>(
    id: RequestId<Message>,
    values: ValuesOf<NoInfer<Message>>,
  ) => {
    Connection.get().send(id, values);
    practice.settle();
  };
  /** Milliseconds go by, and the client gives a sign of life. */
  const pass = (milliseconds: number) => {
    // Only the date jumps; no frames run in between. With 0 the date stays, and just the sign of
    // life is sent.
    vi.setSystemTime(Date.now() + milliseconds);
    act(Protocol.C_2_S_KEEP_ALIVE, {});
  };
  const realm = realmOf(practice.player, service!);
  const self = warlordOf(practice.player, service!)!;
  practice.logIn();
  pass(0);
  return { ...practice, act, pass, realm, self };
}
