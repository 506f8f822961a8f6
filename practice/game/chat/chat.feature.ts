/*
 * Handles what the player says and lets simulated lords answer after a pause. A private message
 * goes to a connected player, a lord or both, and may lead to a friendly fight; a public one is
 * told to its channel first and then perhaps answered by one lord. At login the remembered remarks
 * are replayed, as far as the player can hear them.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SPEAKING_LEVELS } from '@/rules/chat';
import { armyOf } from '../../battle/armies';
import { draw } from '../dice';
import { feature } from '../feature';
import { comradesOf } from '../new_world/Realm';
import type { Player } from '../Player';
import { echo, hears, memoryOf, type Remark, tell, tellAbsence, tellAll } from './chatLines';
import { ANSWERS, LOST, WON } from './chatTexts';
import { later, pause, speakAs } from './chatVoices';

const { CHAT_PRIVATE, CHAT_REDLAND_WORLD, CHAT_REDLAND_COUNTRY, CHAT_REDLAND_LEGION } = ChatMsgType;
const { TEXT, PERSONAL_REPORT } = ChatShowType;

/** Probability of an answer to a remark that addresses nobody. */
const ANSWER_CHANCE = 0.7;
/** Channels in which only those speak who are in the new world. */
const NEW_WORLD = [CHAT_REDLAND_WORLD, CHAT_REDLAND_COUNTRY, CHAT_REDLAND_LEGION];
/**
 * Matches anywhere in the text, so a single 战 is enough, as in 可敢一战. Without the g flag, test()
 * keeps no position between calls.
 */
const CHALLENGE = /战|切磋|比试|单挑|较量|打一场|挑战/;

/** Chat of the player, with answers from simulated lords. */
export default feature((player, service) => {
  const { on, send, atLogin, everyone, lords, battlefield } = service;

  atLogin(() => {
    for (const remark of memoryOf(lords())) if (hears(player, remark)) tell(send, remark);
  });

  const answer = (lord: Player, text: string) => {
    // The first matching topic wins, so the order of ANSWERS matters; its last entry serves when
    // nothing matches.
    const [, sayings] = ANSWERS.find(([topic]) => topic.test(text)) ?? ANSWERS[ANSWERS.length - 1];
    return speakAs(lord, sayings, { you: player });
  };

  // Private messages

  const hearFrom = (speaker: Player, text: string, type = TEXT) =>
    tell(send, { channel: CHAT_PRIVATE, speaker, text, type });

  /** Friendly fight, in which the lord attacks; it costs nothing. */
  const spar = (lord: Player) => {
    const army = armyOf(player);
    if (army.units.length === 0) {
      hearFrom(lord, '阵中怎么空无一人？先布好阵再来。&19');
      return;
    }
    const { PVP } = ReportFieldTypeEnum;
    // The lord is the attacker, so WIN below is his victory and selects his own words of triumph.
    const { reportId, result } = battlefield.fight(armyOf(lord), army, { kind: PVP });
    hearFrom(lord, `/BattleReport/${reportId},${lord.name},${player.name}`, PERSONAL_REPORT);
    const sayings = result === BattleResultEnum.WIN ? WON : LOST;
    later(pause(), () => hearFrom(lord, speakAs(lord, sayings, { foe: player })));
  };

  const talkTo = (name: string, text: string) => {
    // A connected player and a lord are looked up separately, and the remark fails only if neither
    // bears the name.
    const seat = everyone().find((one) => one.player.name === name);
    const lord = [...lords(), ...comradesOf(player, service)].find((one) => one.name === name);
    if (!seat && !lord) {
      tellAbsence(send, name);
      return;
    }
    echo(send, player, name, text);
    if (seat) tell(seat.send, { channel: CHAT_PRIVATE, speaker: player, text });
    if (!lord) return;
    later(pause(), () => {
      hearFrom(lord, answer(lord, text));
      // The fight is scheduled from within the answer's callback, so its report cannot come before
      // the lord's reply.
      if (CHALLENGE.test(text)) later(pause(), () => spar(lord));
    });
  };

  // Public channels

  /** Lord who answers: the one named in the remark, or else a random one. */
  const findAnswerer = (remark: Remark): Player | undefined => {
    const least = SPEAKING_LEVELS[remark.channel] ?? 0;
    const crowd = NEW_WORLD.includes(remark.channel) ? comradesOf(player, service) : lords();
    const hearers = crowd.filter((lord) => lord.level >= least && hears(lord, remark));
    const named = hearers.find(({ name }) => remark.text.includes(name));
    // A lord who is named answers without fail. Otherwise about three remarks in ten stay
    // unanswered, as do those that no lord of sufficient level hears.
    return named ?? (Math.random() < ANSWER_CHANCE ? draw(hearers, 1)[0] : undefined);
  };

  on(Protocol.C_2_S_CHAT_MSG, ({ msg_type: channel, type, content: text, contactPlayerName }) => {
    if (!text) return;
    if (channel === CHAT_PRIVATE) {
      talkTo(contactPlayerName, text);
      return;
    }
    const remark = { channel, speaker: player, text, type };
    // The speaker needs the channel's level and must himself belong to those who hear it. Private
    // messages have branched off above and skip this check.
    if (player.level < (SPEAKING_LEVELS[channel] ?? 0) || !hears(player, remark)) return;
    tellAll(remark, service);
    // Gives false for shown items or reports and undefined when nobody answers; both end here,
    // after the remark itself has gone out.
    const lord = type === TEXT && findAnswerer(remark);
    if (!lord) return;
    later(pause(), () => tellAll({ channel, speaker: lord, text: answer(lord, text) }, service));
  });
});
