/*
 * Lets simulated lords act in the corps while the player is connected. His keep-alive messages
 * trigger one random event at a time, spaced by a random pause: a contribution, a line of talk or
 * a new application. Apart from that, an application of the player to a corps with an idle leader
 * is decided after a short delay. Both parts change the corps first and then tell those concerned
 * through the office.
 */
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { tell } from '../chat/chatLines';
import { later } from '../chat/chatVoices';
import { draw, drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import { admit } from './admit';
import type { Corps } from './Corps';
import { CorpsOffice } from './CorpsOffice';
import { GROWN, REFUSALS } from './corpsTexts';
import { applicantInfo } from './memberInfo';

/** Seconds between two events, and until a simulated leader decides an application. */
const EVENT_PAUSE = { least: 15, more: 25 };
const DECISION_TIME = { least: 5, more: 8 };
/** Largest number of open applications to a corps. */
const MAX_APPLICANTS = 6;
/** Contribution of a simulated lord at once, for each of his levels. */
const GIFT = 30;

/** Simulated life of the player's corps: members talk and contribute, lords apply. */
export default feature((player, service) => {
  const { on, send } = service;
  const office = new CorpsOffice(player, service);

  const give = (corps: Corps | null) => {
    const [giver] = draw(corps?.members.filter((one) => office.isIdle(one.player)) ?? [], 1);
    if (!corps || !giver) return;
    // Noted before the gift, which may raise the corps; only a changed level is worth a comment. A
    // lord of level 20 gives 600 at once.
    const { level } = corps;
    corps.give(giver.player, giver.techId, GIFT * giver.player.level);
    office.tellStudy(corps, giver.techId, giver.player);
    if (corps.level !== level) office.comment(corps, GROWN, giver.player);
  };

  const talk = (corps: Corps | null) => {
    const [speaker] = draw(corps?.members.filter((one) => office.isIdle(one.player)) ?? [], 1);
    // A corps without a founding text has nothing to draw from and stays silent.
    const [text] = draw(corps?.founding?.talk ?? [], 1);
    if (speaker && text) office.speak(speaker.player, text);
  };

  const applyToCorps = (corps: Corps | null) => {
    if (!corps || corps.isFull || corps.applicants.length >= MAX_APPLICANTS) return;
    for (const applicant of draw(office.hall.strangersTo(corps), 1)) {
      // A lord who meets the corps' setting joins directly and never appears among the
      // applications.
      if (corps.welcomes(applicant)) {
        admit(applicant, corps, office);
        continue;
      }
      corps.enlist(applicant);
      office.tellMembers(corps, (hear) =>
        hear(Protocol.S_2_C_APPLY_JOIN_CROPS, applicantInfo(applicant)),
      );
    }
  };

  // The weights add up to 11, so talk comes up in 3 of 11 events and an application in 2.
  // `player.corps` is read when the event happens, so a change of corps is followed.
  const NEWS = [
    { weight: 3, happen: () => give(player.corps) },
    { weight: 3, happen: () => give(draw(office.hall.corps, 1)[0]) },
    { weight: 3, happen: () => talk(player.corps) },
    { weight: 2, happen: () => applyToCorps(player.corps) },
  ];

  // Starting at 0 lets the first keep-alive bring an event at once.
  let nextAt = 0;
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (Date.now() < nextAt) return;
    nextAt = Date.now() + (EVENT_PAUSE.least + roll(EVENT_PAUSE.more)) * 1000;
    office.hall.turnBoards();
    drawByWeight(NEWS)[0]?.happen();
  });

  // Decisions of a simulated leader on the player's application

  const decide = (corps: Corps) => {
    const { leader, founding } = corps;
    // The application may have been withdrawn or decided during the delay, so it is checked again
    // here.
    if (!leader || !corps.applicants.includes(player)) return;
    // Only the level part counts for the leader. With "30,500" a lord of level 30 is admitted
    // whatever he has contributed; a level below 0 lets everyone pass.
    const [level] = corps.auto.split(',').map(Number);
    if (player.level >= level && !corps.isFull) {
      admit(player, corps, office);
      return;
    }
    // Removed before the standing is sent, so that the player no longer appears as an applicant in
    // it.
    corps.forget(player);
    office.tellStanding();
    office.write(corps, player, REFUSALS);
    // A full corps is named as the reason even if the level was too low as well.
    const reason = corps.isFull ? '本军团已满员' : `本军团只收${level}级以上的主公`;
    const text = `${founding?.refuse ?? ''}（${reason}）`;
    tell(send, { channel: ChatMsgType.CHAT_PRIVATE, speaker: leader, text });
  };

  on(Protocol.C_2_S_APPLY_JOIN_CROPS, () => {
    // Relies on the application having been entered already by the other handler of this message.
    // A player who was admitted at once or turned down has no wish, and a leader who is not idle
    // decides for himself.
    const corps = office.hall.wishOf(player);
    if (!corps?.leader || !office.isIdle(corps.leader)) return;
    later(DECISION_TIME.least + roll(DECISION_TIME.more), () => decide(corps));
  });
});
