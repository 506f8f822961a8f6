import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { isPeaceful } from '@/rules/areas';
import { oldRaid, raidPlayer } from '../area/raidLetters';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import { areaOf, isProtected } from '../homes';
import type { Player } from '../Player';
import { edictTo, greetingOf, honourOf, welcomeTo } from './letterTexts';

/** Milliseconds until the next letter: at least, and at most in addition. */
const PAUSE = { least: 90_000, more: 150_000 };
/** One letter in this many comes from the court; one of the others reports an attack. */
const EDICT_IN = 5;
const RAID_IN = 4;
/** Number of lords with a similar rank who write to the player. */
const WRITERS = 30;
/** Letters of a veteran account: their number, and the positions of special ones. */
const OLD_LETTERS = 18;
const OLD_EDICT_IN = 6;
const OLD_RAID_IN = 5;

const bandOf = (area: number) => areaOf(area)?.maxLevel ?? 0;

/**
 * Letters that the player gets without writing first: from other lords, the court and his scouts.
 */
export default feature((player, service) => {
  const { on, send, atLogin, lords } = service;
  const { mailbox } = player;
  let nextAt = 0;

  /** One of those whose level is near the player's. */
  const anyOf = (known: readonly Player[]): Player => {
    const distance = ({ level }: Player) => Math.abs(level - player.level);
    const nearest = known.toSorted((one, other) => distance(one) - distance(other));
    return draw(nearest.slice(0, WRITERS), 1)[0];
  };
  /** Armies come from areas for the same levels, if somebody of another country lives there. */
  const anyFoe = () => {
    const foes = lords().filter(({ info }) => info.country_id !== player.info.country_id);
    const band = bandOf(player.info.world_area_id);
    const near = foes.filter(({ info }) => bandOf(info.world_area_id) === band);
    return anyOf(near.length > 0 ? near : foes);
  };

  const greet = (seasonsAgo?: number) => {
    const writer = anyOf(lords());
    const letter = greetingOf(writer, player);
    const type = MAIL_TYPE.MAIL_TYPE_PLAYER;
    mailbox.post({ type, sender: writer.name, ...letter }, seasonsAgo);
  };

  const canBeRaided = () => !isPeaceful(bandOf(player.info.world_area_id)) && !isProtected(player);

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
