import { ChatMsgType } from '@/core/enum/ChatEnum';
import { JOIN_LEGIOM as Result } from '@/core/enum/LegionEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LEGION_TECHS } from '@/rules/legion';
import { tell } from '../chat/chatLines';
import { later } from '../chat/chatVoices';
import { draw, drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import say from './data/say.json';
import type { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import { LegionTent } from './LegionTent';
import { applyTo } from './legionGuests';
import type { Warlord } from './Warlord';

/** Seconds between two events, and until a simulated commander decides an application. */
const EVENT_PAUSE = { least: 12, more: 20 };
const DECISION_TIME = { least: 4, more: 6 };
/** Progress that a simulated lord adds to a technology at once, for each of his levels. */
const PROGRESS_PER_LEVEL = 12;

/** Simulated life of the legions: work on technologies, promotions, talk and applications. */
export default feature((player, service) => {
  const { on, send } = service;
  const tent = new LegionTent(player, service);

  const idleOf = (legion: Legion) => legion.members.filter((one) => !one.send);

  /** Lets a simulated lord work on a technology, and his commander pay for its next level. */
  const work = (legion: Legion | null) => {
    const [worker] = legion ? draw(idleOf(legion), 1) : [];
    if (!legion || !worker) return;
    const books = booksOf(legion);
    const [id] = draw(LEGION_TECHS, 1);
    const effort = PROGRESS_PER_LEVEL * worker.level;
    books.credit(worker, effort);
    books.study(id, effort);
    if (legion.leader?.send || !books.raise(id)) return;
    const news = { tech_id: id, tech_level: books.levelOf(id), contribution: books.fund };
    tent.tellMembers(legion, (hear) => hear(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE, news));
    tent.tellDetails(legion);
  };

  const talk = (legion: Legion | null) => {
    const [speaker] = legion ? draw(idleOf(legion), 1) : [];
    const [text] = draw(legion?.row?.talk ?? [], 1);
    if (speaker && text) {
      const channel = ChatMsgType.CHAT_REDLAND_LEGION;
      tell(send, { channel, speaker: speaker.player, text });
    }
  };

  /** Writes the legion's present goal on its board. */
  const write = ({ goal, leader }: Legion) => {
    const city = tent.realm.cities.get(goal)?.name;
    if (!city || !leader?.legion || leader.send) return;
    const [line] = draw(say.muster[leader.manner], 1);
    leader.legion.notice = line.replace('{city}', city);
    tent.tellDetails(leader.legion);
  };

  /** Publishes an advert of another legion. */
  const recruit = ({ id: legion_id, name: legion_name, leader }: Legion) => {
    if (leader?.send) return;
    send(Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST, { legion_id, legion_name });
  };

  const anyLegion = () => draw(tent.realm.legions, 1)[0];
  const NEWS = [
    { weight: 3, happen: () => work(tent.legion) },
    { weight: 3, happen: () => work(anyLegion()) },
    { weight: 2, happen: () => talk(tent.legion) },
    { weight: 2, happen: () => tent.legion && applyTo(tent.legion, tent) },
    { weight: 2, happen: () => write(tent.legion ?? anyLegion()) },
    { weight: 1, happen: () => recruit(anyLegion()) },
  ];

  let nextAt = 0;
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (!tent.self) return;
    if (tent.legion) tent.settleCommand(tent.legion);
    if (Date.now() < nextAt) return;
    nextAt = Date.now() + (EVENT_PAUSE.least + roll(EVENT_PAUSE.more)) * 1000;
    drawByWeight(NEWS)[0]?.happen();
  });

  // Decisions of a simulated commander on the player's application

  /** During a war he puts it off. */
  const decide = (legion: Legion, applicant: Warlord): void => {
    const books = booksOf(legion);
    if (!books.applicants.includes(applicant)) return;
    if (tent.isClosed) {
      decideLater(legion, applicant);
    } else if (books.isFull) {
      books.forget(applicant);
      const result = Result.MEMBER_FULL_FAIL;
      send(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION, { legion_id: legion.id, result });
    } else {
      tent.admit(applicant, legion);
    }
  };
  const decideLater = (legion: Legion, applicant: Warlord): void =>
    later(DECISION_TIME.least + roll(DECISION_TIME.more), () => decide(legion, applicant));

  on(Protocol.C_2_S_NEWWORLD_APPLY_JOIN_LEGION, ({ legion_id }) => {
    const { realm, self } = tent;
    const legion = realm.legions.find(({ id }) => id === legion_id);
    if (self && legion && !legion.leader?.send) decideLater(legion, self);
  });
});
