/*
 * Sets up the stage, a practice server with the features of children and generals, and a furnished
 * role, then logs in and asks for the children. Afterwards a test moves time with pass, drops one
 * message with loseNext and counts requests with count. Client and server meet only when the
 * practice settles, which is where the delay comes from.
 */
import { vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import { Dice } from '../practice/battle/Dice';
import awakening from '../practice/game/child/awakening.feature';
import city from '../practice/game/child/childCity.feature';
import digs from '../practice/game/child/childDigs.feature';
import rebuild from '../practice/game/child/childRebuild.feature';
import children from '../practice/game/child/children.feature';
import purple from '../practice/game/child/purpleLine.feature';
import study from '../practice/game/child/study.feature';
import generals from '../practice/game/general/generals.feature';
import goods from '../practice/game/warehouse/goods.feature';
import { joinPractice } from './joinPractice';
import { furnish } from './samplePlayer';
import { setStage, settle } from './testStage';

/** Seconds after which the server hears the client, and the client the server. */
const LAG = 0.4;

/** The stage for the screens of children: the practice server raises a veteran's family, a little late. */
export async function openFamilyStage() {
  const { role, toasts } = await setStage();
  const dice = new Dice(5);
  // All callers share one row of numbers, so an additional call shifts what later callers get.
  vi.spyOn(Math, 'random').mockImplementation(() => dice.next());
  const life = [children, study, awakening, rebuild, city, digs, purple];
  const practice = joinPractice([generals, goods, ...life], true);
  const { player, server } = practice;
  furnish(role);
  // Comes after furnish, so that these values stand.
  Object.assign(role, { gold: 1e5, vipLevel: CommonConfig.MAX_VIP_LEVEL });
  role.countryId = player.info.country_id;
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  practice.logIn();
  Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
  practice.settle();
  /** Advances both sides by some seconds. */
  const pass = async (seconds: number) => {
    // Time goes by in whole rounds, so it may overshoot: pass(1) leaves 0.6, 0.2, then -0.2, which
    // makes three rounds or 1.2 seconds.
    for (let left = seconds; left > 0; left -= LAG) {
      clock.run(LAG, 1 / 30);
      practice.settle();
      await settle();
    }
  };
  /** Keeps the next message of a kind from the client. */
  const loseNext = (lost: AnswerId<object>) => {
    const { server } = practice;
    // Bound before the spy takes its place; otherwise passing a message on would call the spy
    // again without end.
    const answer = server.answer.bind(server);
    const spy = vi.spyOn(server, 'answer').mockImplementation((id, ...values) => {
      // The first match is dropped and ends the spying, so a second message of that kind arrives.
      // Until then other kinds pass unchanged.
      if (id === lost) spy.mockRestore();
      else answer(id, ...values);
    });
  };
  const count = (request: RequestId<object>) => server.sent(request).length;
  return { ...practice, role, toasts, pass, loseNext, count };
}
