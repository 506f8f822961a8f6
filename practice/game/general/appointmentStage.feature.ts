/*
 * Seats generals in posts where they are raised towards the weakest values of the player's best
 * unseated generals, and gives them their own values back when they leave. seat copies a general's
 * own values, raises him through turn and records him in the post and in player.seated; the DOWN
 * handler undoes this and starts the post's rest. The general stays the same object throughout, so
 * values outside the copy, such as countrol_level, survive both changes. A veteran account starts
 * with some posts already filled in the same way.
 */
import {
  GENERAL_DIRLL_TYPE,
  GeneralAppointStageEnum,
  GeneralPosTypeEnum,
} from '@/core/enum/GeneralEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import {
  Protocol_S2C_GeneralAppointmentStage,
  ProtocolInheritGeneralCell,
} from '@/network/protocol/ProtocolGeneralAppoint';
import { priceOfPost, STAGE_QUALITY } from '@/rules/appointmentStage';
import { levelAfterRebirths } from '@/rules/rebirth';
import { GeneralJson } from '@/static_data/GeneralJson';
import { InheritActivationJson } from '@/static_data/InheritActivationJson';
import { PointGeneralLvUpJson } from '@/static_data/PointGeneralLvUpJson';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';
import { isMet, removeGeneral, strengthen } from './generals';

const rows = table(GeneralJson);
const levels = table(PointGeneralLvUpJson);
const posts = table(InheritActivationJson);
const { GENERAL, ADVISER } = GeneralPosTypeEnum;
/** Number of generals who decide on the stage's strength. */
const BASE_GENERALS = Protocol_S2C_GeneralAppointmentStage.MAX_GENERAL_APPOINT;

/** Values that the stage raises to the smallest ones of these generals. */
const HANDED_DOWN = [
  'level',
  'reincarnation_times',
  'tavern_add_leader',
  'tavern_add_attack',
  'tavern_add_mentality',
  'tavern_add_soldier_num',
  'navy_level',
] as const;

/** Seconds until a vacant post can be filled again. */
const POST_REST = 2 * 3600;

/**
 * Initial state of a veteran account: level of the stage, filled posts of each type, and tavern
 * gifts.
 */
const VETERAN_LEVEL = 4;
/**
 * Cell positions count from 0, so these are positions 0, 1 and 2 of each type.
 */
const VETERAN_POSTS = 3;
const VETERAN_GIFTS = {
  tavern_add_leader: 60,
  tavern_add_attack: 75,
  tavern_add_mentality: 50,
  tavern_add_soldier_num: 2400,
  navy_level: 80,
};

interface Post {
  /**
   * Sent to the client as it is, and also the place where the post's rest is kept: cd_time is its
   * end in seconds.
   */
  readonly cell: ProtocolInheritGeneralCell;
  /** Level of the lord that opens the post. */
  readonly opensAt: number;
  /**
   * The very record in player.generals, not a copy; set and cleared together with own.
   */
  holder: GeneralInfo | null;
  /** Holder's own values, which he gets back when he leaves. */
  own: Own | null;
}

/**
 * Appointment stage, on which generals become as strong as the weakest of the player's five best.
 */
export default feature((player, { on, send, pay }) => {
  const { generals, seated } = player;
  const stage = [GENERAL, ADVISER].flatMap((type) =>
    posts.generalPosConfig(type).map(({ level: opensAt, pos }): Post => {
      // The table counts positions from 1 and the cells from 0: row position 4 becomes cell
      // position 3.
      const cell = Object.assign(new ProtocolInheritGeneralCell(), { type, pos: pos - 1 });
      return { cell, opensAt, holder: null, own: null };
    }),
  );
  const find = (id: number) => generals.find((general) => general.id === id);
  const postAt = (type: number, pos: number) =>
    stage.find(({ cell }) => cell.type === type && cell.pos === pos);
  const isSeated = ({ id }: GeneralInfo) => seated.has(id);
  const restOf = ({ cell }: Post) => secondsUntil(cell.cd_time * 1000);
  /** A child of the player can rise in quality at its post, which gives it another id. */
  const ownValues = ({ holder, own }: Post): Own | null => {
    // Children are matched by record and not by id, since the id may have changed at the post.
    const isChild = player.children.some(({ general }) => general === holder);
    if (!holder || !own || !isChild) return own;
    const { id, quality_type, skill_id } = holder;
    return { ...own, id, quality_type, skill_id };
  };
  const tellable = (post: Post) => {
    const { cell, holder } = post;
    // Once a holder has left, there are no own values, and the id that DOWN stored in the cell
    // stays.
    const old_general_id = ownValues(post)?.id ?? cell.old_general_id;
    return Object.assign(cell, { general_id: holder?.id ?? 0, old_general_id });
  };

  // Seated generals are left out, so borrowed strength cannot raise others in turn. Quality counts
  // before level, and filter yields a new array, so sorting does not disturb the player's list.
  const best = () =>
    generals
      .filter((general) => !isSeated(general))
      .sort((one, other) => other.quality_type - one.quality_type || other.level - one.level)
      .slice(0, BASE_GENERALS);
  /** Counts generals by their own quality, without the stage's bonus. */
  const countOfQuality = () =>
    [
      ...generals.filter((general) => !isSeated(general)),
      ...stage.flatMap((post) => ownValues(post) ?? []),
    ].filter(({ quality_type }) => quality_type >= STAGE_QUALITY).length;

  /** Same hero in the highest quality that the stage allows, unless the player already has him. */
  const formOf = (id: number, quality: number): number => {
    const next = rows.json[rows.json[id].nextId];
    // The climb goes one form at a time and ends at the first one that the player has already met,
    // even if a higher one would be free.
    const isFree = next && !isMet(player, next.ident);
    return isFree && next.qualityType <= quality ? formOf(next.ident, quality) : id;
  };
  /** Changes a general's values and id, while he stays the same record. */
  const turn = (general: GeneralInfo, change: Own) => {
    // The removal and the check of the main general need the old id, so both come before the new
    // values are assigned.
    removeGeneral(player, general.id, change.id);
    if (player.mainGeneral === general.id) {
      player.mainGeneral = change.id;
      send(Protocol.S_2_C_SET_MAIN_GENERAL, { ret: ServerRetEnum.SUCCESS, general_id: change.id });
    }
    Object.assign(general, change, { train_time: 0, train_type: GENERAL_DIRLL_TYPE.NONE });
    general.next_reincarnation_level = levelAfterRebirths(general.reincarnation_times);
    strengthen(general);
    // The new maximum may be lower, as when he leaves the stage, so current soldiers are cut to it
    // but not filled up.
    general.current_soldiers = Math.min(general.current_soldiers, general.max_soldiers);
    generals.push(general);
  };

  const seat = (post: Post, general: GeneralInfo): boolean => {
    const { cell, opensAt } = post;
    // Taken before anything changes: the general must not be one of his own models, and with too
    // few models nobody is seated.
    const models = best();
    const isFree = opensAt <= player.level && !post.holder && restOf(post) === 0;
    const isFit = rows.json[general.id].pointType === cell.type && !isSeated(general);
    if (!isFree || !isFit || models.length < BASE_GENERALS || models.includes(general))
      return false;
    // A snapshot from before the change, from which DOWN restores him.
    const own = ownOf(general);
    cell.old_general_id = general.id;
    cell.old_level = general.level;
    const id = formOf(general.id, weakest(models, 'quality_type'));
    const { skillId: skill_id, qualityType: quality_type } = rows.json[id];
    // A hero without a higher form, such as the player's child, keeps its own skill.
    const raised = id === own.id ? { ...own } : { ...own, id, skill_id, quality_type };
    // No value sinks: at level 30 with a weakest model of 320 he gets 320, while a navy level
    // above the models' stays his own.
    for (const key of HANDED_DOWN) raised[key] = Math.max(own[key], weakest(models, key));
    turn(general, raised);
    Object.assign(post, { holder: general, own });
    // The key is the id that he bears on the stage, the value the one he came with.
    seated.set(id, own.id);
    return true;
  };

  if (player.isVeteran) {
    player.stageLevel = VETERAN_LEVEL;
    // Gifts come before the posts are filled, so that the weakest model already carries them.
    for (const general of best()) {
      strengthen(Object.assign(general, VETERAN_GIFTS));
      general.current_soldiers = general.max_soldiers;
    }
    for (const post of stage.filter(({ cell }) => cell.pos < VETERAN_POSTS)) {
      // Each success moves a record within generals, hence the copy. Candidates are tried from the
      // end of the list, and the search stops at the first who can be seated.
      [...generals].reverse().some((general) => seat(post, general));
    }
  }

  on(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, () => {
    const models = best();
    send(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {
      ...new Protocol_S2C_GeneralAppointmentStage(),
      quality: weakest(models, 'quality_type'),
      level: weakest(models, 'level'),
      reincarnation_times: weakest(models, 'reincarnation_times'),
      tavern_soldiers: weakest(models, 'tavern_add_soldier_num'),
      leader: weakest(models, 'tavern_add_leader'),
      attack: weakest(models, 'tavern_add_attack'),
      mental: weakest(models, 'tavern_add_mentality'),
      navl_lvl: weakest(models, 'navy_level'),
      pur_gen_num: countOfQuality(),
      stage_lvl: player.stageLevel,
      base_general_num: models.length,
      base_general_cell: Array.from({ length: BASE_GENERALS }, (_, pos) => ({
        pos,
        general_id: models[pos]?.id ?? 0,
      })),
      inherit_cell: stage.map(tellable),
    });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, ({ type, pos, general_id }) => {
    const post = postAt(type, pos);
    const general = find(general_id);
    // seat changes nothing when it refuses, and the client gets no answer then.
    if (!post || !general || !seat(post, general)) return;
    const answer = { inherit_cell: tellable(post), general_info: general };
    send(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, answer);
    tellPower(player, send);
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, ({ type: pos_type, pos }) => {
    const post = postAt(pos_type, pos);
    const general = post?.holder;
    // A child's new id, quality and skill are read from the holder, so this must come before he
    // turns back and the post is cleared.
    const own = post && ownValues(post);
    if (!general || !own) return;
    const { id: old_general_id } = general;
    turn(general, own);
    Object.assign(post, { holder: null, own: null });
    // Uses the id from the stage, kept aside before turn replaced it.
    seated.delete(old_general_id);
    const cd_time = Math.floor(endOf(POST_REST) / 1000);
    Object.assign(post.cell, { cd_time, old_general_id });
    send(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, {
      pos_type,
      pos,
      cd_time,
      old_general_id,
      general_info: general,
    });
    tellPower(player, send);
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, () => {
    const next = levels.getItemById(player.stageLevel + 1);
    const isReady = next && next.cityLv <= player.level && next.purpleNum <= countOfQuality();
    // pay is called only once a next level exists and its conditions hold, so a request that fails
    // them costs nothing.
    const isPaid = isReady && pay(...next.Reward);
    if (isPaid) player.stageLevel++;
    const ret = isPaid ? ServerRetEnum.SUCCESS : GeneralAppointStageEnum.ITEM_NOT_ENOUGH;
    const { stageLevel: level } = player;
    send(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, { level, ret });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, ({ pos_type, pos }) => {
    const post = postAt(pos_type, pos);
    // The price follows from the seconds still left, and the rest is not cleared unless it is
    // paid.
    if (!post || !pay({ costType: Kind.GOLD, value: priceOfPost(restOf(post)) })) return;
    post.cell.cd_time = 0;
    send(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, { pos_type, pos, cd_time: 0 });
  });
});

/** Smallest value among the deciding generals; 0 if there are too few of them. */
const weakest = (
  models: readonly GeneralInfo[],
  key: (typeof HANDED_DOWN)[number] | 'quality_type',
) => (models.length < BASE_GENERALS ? 0 : Math.min(...models.map((general) => general[key])));

/** Values that a general gets back when he leaves the stage. */
function ownOf(general: GeneralInfo) {
  // Covers each value that seat raises or replaces, so a key added to HANDED_DOWN must be added
  // here too. current_exp is included so that experience gathered on the stage does not outlast
  // the borrowed level.
  const { id, quality_type, skill_id, level, current_exp, reincarnation_times, navy_level } =
    general;
  const { tavern_add_leader, tavern_add_attack, tavern_add_mentality } = general;
  const { tavern_add_soldier_num } = general;
  return {
    id,
    quality_type,
    skill_id,
    level,
    current_exp,
    reincarnation_times,
    navy_level,
    tavern_add_leader,
    tavern_add_attack,
    tavern_add_mentality,
    tavern_add_soldier_num,
  };
}
type Own = ReturnType<typeof ownOf>;
