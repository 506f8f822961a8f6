import { NATION_ISSUE_TYPE, NATION_POS_TYPE } from '@/core/enum/NationEnum';
import { NATION_RIGHT_TYPE as Right } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { MAIN_OFFICES } from '@/rules/nation';
import { daysPassed } from '../date';
import { draw, drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import { Chancery } from './Chancery';
import { POLITICS, WAR } from './courtTexts';

/** Seconds between two events. */
const EVENT_PAUSE = { least: 20, more: 30 };
/** Seconds until an official greets a visitor of the court, and until the next greeting. */
const GREETING = 1.5;
const TALK_INTERVAL = 15;

/** Simulated officials: they talk at court, give to affairs, and fill and spend the treasury. */
export default feature((player, service) => {
  const { on } = service;
  const chancery = new Chancery(player, service);
  let spokenAt = 0;
  let nextAt = 0;
  /** Day of the latest order. */
  let orderDay = Math.floor(daysPassed());

  const talk = (after = 0) => {
    const idle = chancery.court.officials
      .slice(0, MAIN_OFFICES)
      .filter((one) => chancery.isIdle(one));
    const [speaker] = draw(idle, 1);
    const text = speaker && chancery.remarkOf(speaker);
    if (text) chancery.speak(speaker, text, after);
  };

  const fill = () => {
    const { court } = chancery;
    const [treasurer] = court.officials.filter(
      (one) => chancery.isIdle(one) && court.mayDo(one, Right.INJECT),
    );
    if (treasurer && !court.isFull) court.fill();
  };

  /** Lets one of the two highest officials give his order, in daily turns. */
  const order = () => {
    const day = Math.floor(daysPassed());
    const isOfWar = day % 2 === 1;
    const { CHENG_XIANG, DA_SI_MA } = NATION_POS_TYPE;
    const official = chancery.court.holderOf(isOfWar ? DA_SI_MA : CHENG_XIANG);
    if (day === orderDay || !official || !chancery.isIdle(official)) return;
    orderDay = day;
    if (isOfWar) chancery.announce(official, NATION_ISSUE_TYPE.DA_SI_MA, WAR);
    else chancery.announce(official, NATION_ISSUE_TYPE.CHENG_XIANG, POLITICS);
  };

  /** Gives a largess if the king is simulated or has switched the automatic one on. */
  const govern = () => {
    const { court } = chancery;
    const king = court.holderOf(NATION_POS_TYPE.KING);
    const isWilling = court.isAutomatic || (king && chancery.isIdle(king));
    if (isWilling) chancery.giveDueLargess();
  };

  const NEWS = [
    { weight: 3, happen: () => talk() },
    { weight: 3, happen: () => chancery.giveToAffair(1) },
    { weight: 2, happen: fill },
    { weight: 1, happen: order },
    { weight: 1, happen: govern },
  ];

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (Date.now() < nextAt) return;
    nextAt = Date.now() + (EVENT_PAUSE.least + roll(EVENT_PAUSE.more)) * 1000;
    drawByWeight(NEWS)[0]?.happen();
  });

  on(Protocol.C_2_S_LOAD_MAIN_INFO, () => {
    if (Date.now() < spokenAt + TALK_INTERVAL * 1000) return;
    spokenAt = Date.now();
    talk(GREETING);
  });
});
