import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { oldRaid, raidPlayer } from '../area/raidLetters';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import type { Player } from '../Player';
import { secondsUntil } from '../time';
import { edictTo, greetingOf, honourOf, welcomeTo } from './letterTexts';

/** Milliseconds until the next letter: at least so many, and up to so many more. */
const PAUSE = { least: 90_000, more: 150_000 };
/** Of so many letters one comes from the court, and one of the others tells of a raid. */
const EDICT_IN = 5;
const RAID_IN = 4;
/** Cities of beginners have peace. */
const WAR_LEVEL = 40;
/** So many lords of about the player's rank know him. */
const CIRCLE = 30;
/** The letters of somebody who has played for long: how many there are, and which of them tell of more. */
const OLD_LETTERS = 18;
const OLD_EDICT_IN = 6;
const OLD_RAID_IN = 5;

/** What the world writes to a player unasked: other lords, the court, and his scouts when his city was raided. */
export default feature((player, service) => {
  const { on, send, atLogin, lords } = service;
  const { mailbox } = player;
  let nextAt = 0;

  const anyOf = (isMeant: (lord: Player) => boolean = () => true): Player => {
    const distance = ({ level }: Player) => Math.abs(level - player.level);
    const known = lords()
      .filter(isMeant)
      .sort((one, other) => distance(one) - distance(other));
    return draw(known.slice(0, CIRCLE), 1)[0];
  };
  const anyFoe = () => anyOf(({ info }) => info.country_id !== player.info.country_id);

  const greet = (seasonsAgo?: number) => {
    const writer = anyOf();
    const letter = greetingOf(writer, player);
    const type = MAIL_TYPE.MAIL_TYPE_PLAYER;
    mailbox.post({ type, sender: writer.name, ...letter }, seasonsAgo);
  };

  const canBeRaided = () =>
    player.level >= WAR_LEVEL && secondsUntil(player.countdowns.get(CDTimeEnum.PROTECTED)) === 0;

  const recallOldTimes = () => {
    for (let ago = OLD_LETTERS; ago > 0; ago--) {
      if (ago % OLD_EDICT_IN === 0) mailbox.post(edictTo(player), ago);
      else if (ago % OLD_RAID_IN === 0) mailbox.post(oldRaid(anyFoe(), player, service), ago);
      else greet(ago);
    }
    mailbox.post(honourOf(player));
  };

  atLogin(() => {
    if (nextAt > 0) return;
    nextAt = Date.now() + PAUSE.least;
    if (player.isVeteran) recallOldTimes();
    else mailbox.post(welcomeTo(player));
  });

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (Date.now() < nextAt) return;
    nextAt = Date.now() + PAUSE.least + roll(PAUSE.more);
    if (roll(EDICT_IN) === 0) {
      mailbox.post(edictTo(player));
      send(Protocol.S_2_C_GLOBAL_COMPENSATION_MAIL_INFO, { id: 1, data_len: 0 });
    } else if (roll(RAID_IN) === 0 && canBeRaided()) {
      raidPlayer(anyFoe(), player, service);
    } else {
      greet();
    }
  });
});
