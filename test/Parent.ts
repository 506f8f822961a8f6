/*
 * Raises children step by step against the practice server, as a player would. `raise` finds the
 * step for the child's present section in a table, and the step sends its requests through `ask`,
 * which settles the practice before it returns. Each step can therefore read from the models what
 * the former one has changed. Awakening offers are kept here by the child's `pos`, as one section
 * asks for them and a later one answers them. Choices are mostly drawn with `Math.random`.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Connection, type Values } from '@/network/Connection';
import type { Answers, RequestId } from '@/network/protocol/Protocol';
import { Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS, capOf } from '@/rules/childCity';
import { suitsDrill } from '@/rules/purpleChild';
import { StaticData } from '@/static_data/StaticData';
import type { joinPractice } from './joinPractice';

/**
 * With three choices a draw of 0.99 gives index 2. An empty list gives undefined in spite of the
 * type, and `_govern` counts on that.
 */
const pick = <Choice>(choices: readonly Choice[]): Choice =>
  choices[Math.floor(Math.random() * choices.length)];

/** Raises children as the screens let the player do it, by what the models know. */
export class Parent {
  /** Awakening offers by child. */
  private readonly _offers = new Map<number, Answers['S_2_C_GENERAL_SCHOOL_AWAKE_INFO']>();
  /** Number of refused requests. */
  refusals = 0;

  /**
   * Must be made before the first offer arrives, since only offers heard by this listener can be
   * answered later.
   */
  constructor(private readonly _practice: ReturnType<typeof joinPractice>) {
    const connection = Connection.get();
    const { S_2_C_GENERAL_SCHOOL_AWAKE_INFO: OFFER, S_2_C_GENERAL_SCHOOL_WRONG_TIP: NO } = Protocol;
    connection.on(OFFER, (offer) => this._offers.set(offer.pos, offer), 'parent');
    connection.on(NO, () => this.refusals++, 'parent');
  }

  /** Asks the server for something, and waits until all of it has arrived. */
  ask<Request extends object>(id: RequestId<Request>, ...request: Values<NoInfer<Request>>): void {
    Connection.get().send(id, ...request);
    this._practice.settle();
  }

  look({ pos }: ChildData): void {
    this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
  }

  /** Lets a child do one thing of its stage of life. */
  raise(child: ChildData): void {
    // Sections without a step are passed over. The section is read again below, after the answers,
    // so a child that has just moved past FIVE is not looked up there.
    this._steps[child.section]?.(child, { pos: child.pos });
    // Results of the training
    if (child.section <= Section.FIVE) this.look(child);
  }

  /**
   * Keyed by section. The second argument holds nothing but `pos`, so that a step can spread it
   * into its request.
   */
  private readonly _steps: Partial<
    Record<number, (child: ChildData, of: { pos: number }) => void>
  > = {
    [Section.ZERO]: (child) => {
      this.look(child);
      Account.get().role.child.showChildPanelBySection(child);
    },
    [Section.ONE]: ({ pos }) => {
      // This method sends by itself instead of through `ask`, so the step has to settle the
      // practice. The name ends in the child's place: 3 gives 小戟3.
      Account.get().role.child.sendChangeName(pos, `小戟${pos}`);
      this._practice.settle();
    },
    [Section.TWO]: (child, of) => {
      // Without a teacher this turn goes to enrolling, and training waits for a later call. While
      // `teacherId` stays 0, each call enrols again.
      if (child.teacherId === 0) {
        this._enrol(child);
        return;
      }
      const projectPos = Math.floor(Math.random() * 3);
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { ...of, projectPos });
    },
    [Section.FOUR]: ({ pos }, of) => {
      // Nearly always the same lesson, of a series that each child has for itself
      const { json } = StaticData.instance.childTrainSeries;
      const rows = Object.values(json);
      // Places 3, 4 and 5 give the series 1, 2 and 3, and place 6 begins with 1 again.
      const series = rows.filter(({ serid }) => serid === 1 + (pos % 3));
      // The other draws may hit the first row too: in a series of five it comes up in 0.8 + 0.2 /
      // 5 = 84% of all cases.
      const { ident } = Math.random() < 0.8 ? series[0] : pick(series);
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, { ...of, ident });
    },
    [Section.FIVE]: (_, of) =>
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { ...of, choose: 0 }),
    [Section.SIX]: (child, of) => {
      // The answer fills `_offers`, on which section SEVEN relies without a check.
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { ...of, refresh: 0 });
      this.look(child);
    },
    [Section.SEVEN]: (child, of) => {
      const { project, skillId } = this._offers.get(child.pos)!;
      // An offer with a skill is answered with the index just past the projects: with three of
      // them that is 3, while a project is drawn from 0 to 2.
      const index = skillId !== 0 ? project.length : Math.floor(Math.random() * project.length);
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { ...of, index });
      // Read from the map anew, because the training may have brought a new offer and the one
      // taken apart above would be stale. `raise` looks up no child past FIVE, so a full one is
      // looked up here.
      if (this._offers.get(child.pos)!.awakeValue >= CommonConfig.CHILD_AWAKE_MAX_PROGRESS) {
        this.look(child);
      }
    },
    [Section.EIGHT]: (child, of) => {
      const skillId = this._choose(child, child.hasSkillIds);
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, { ...of, skillId });
    },
    [Section.NINE]: (_, of) => this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, of),
    [Section.TEN]: ({ cityList: [cityId] }, of) =>
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { ...of, cityId }),
    [Section.ELEVEN]: (child) => this._govern(child),
    [Section.TWELVE]: (child) => this._drill(child),
    [Section.THIRTEEN]: (child) => this._drill(child),
  };

  /** A child needs somebody whom it resembles, and a teacher. */
  private _enrol({ pos, sex }: ChildData): void {
    const { child: children, general: roster } = Account.get().role;
    const heads = StaticData.instance.general.getChildHeads(sex);
    // Heads for which the check says yes are dropped before the draw, so at least one has to be
    // left for this sex.
    const { ident } = pick(heads.filter((row) => !children.checkHeadFileExit(row.ident)));
    this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, { pos, ident });
    // The first general that is no child will do, but the roster must have one.
    const teacherId = [...roster.generalList.values()].find(({ isChild }) => !isChild)!.id;
    this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
  }

  /** Chooses a newly found skill, or else the present one. */
  private _choose({ skillId }: ChildData, found: readonly number[]): number {
    const { child: children } = Account.get().role;
    // For found skills 5 and 7, of which the check reports 5, this gives 7. If it reports both, or
    // nothing was found, the present skill stays.
    return found.find((skill) => !children.getHaveCoexistSkill(skill)) ?? skillId;
  }

  private _govern(child: ChildData): void {
    const { pos, quarter } = child;
    // From quarter 8 on there is only a skill to choose. Before that, each call does one thing: an
    // affair, a search or the step to the next quarter.
    if (quarter > 7) {
      const skillId = this._choose(child, child.redSkills);
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, { pos, skillId });
      return;
    }
    const quality = StaticData.instance.childCity.getItemById(child.selectedCityId)?.quality ?? 0;
    const isFull = (type: Value) =>
      child.getAffairVal(type) >= capOf(child.affairMap, type, quality);
    // Undefined once every affair has reached its cap, which sends the child on to searching even
    // if it has actions left.
    const affairType = pick(AFFAIRS.filter((type) => !isFull(type)));
    if (child.getAffairVal(Value.ACTION) > 0 && affairType) {
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, { pos, affairType });
    } else if (child.getAffairVal(Value.LEFT_TREASURE_TIME) > 0) {
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, { pos, status: 0 });
    } else {
      this.ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos });
    }
  }

  private _drill({ pos, purpleData, skillId }: ChildData): void {
    // The first call only fetches the data; drilling begins with the next one.
    if (!purpleData) {
      this.ask(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
    } else if (purpleData.trainTotalNum < CommonConfig.MAX_PURPLE_TRAIN_TIMES) {
      const [teacherId, attriType] = this._findDrillMaster();
      this.ask(Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL, { pos, teacherId, attriType });
    } else {
      const { purpleChildrenSkill } = StaticData.instance;
      const skills = purpleChildrenSkill.skillMap.get(Account.get().role.countryId);
      // Only skills with a weapon in the player's country count, because the request below has to
      // name one.
      const known = [skillId, ...purpleData.skillIds].filter((id) => skills?.get(id)?.weapon);
      // `_choose` reads nothing but `skillId` of its first argument. It gets the first known skill
      // as fallback, since the child's own may have no weapon: with own skill 4 filtered out and 9
      // and 12 left, the fallback is 9. If none is left, the result is undefined and the child
      // digs instead.
      const skill = this._choose({ skillId: known[0] } as ChildData, known);
      const weaponId = Number(skills?.get(skill)?.weapon?.split(',')[0]);
      if (skill)
        this.ask(Protocol.C_2_S_PURPLE_CHILD_SELECT_SKILL, { pos, skillId: skill, weaponId });
      else this.ask(Protocol.C_2_S_PURPLE_CHILD_DIG, { pos });
    }
  }

  private _findDrillMaster(): [teacher: number, kind: Drill] {
    const { skill, types } = StaticData.instance;
    const typeOf = (id: number) =>
      types.getDamageDataById(skill.getSkillById(id)?.Effect?.['1']?.damageType ?? 0)?.type ?? 1;
    // One pair for each kind that suits a general, so who suits two kinds is drawn twice as often
    // as who suits one. The roster needs at least one such pair, as the caller takes the result
    // apart.
    const pairs = [...Account.get().role.general.generalList.values()]
      .filter(({ isChild, quality_type }) => !isChild && quality_type >= 2)
      .flatMap(({ id, skill_id }) =>
        [Drill.LEADER, Drill.STRENGTH, Drill.INTELLECT]
          .filter((kind) => suitsDrill(kind, typeOf(skill_id)))
          .map((kind): [number, Drill] => [id, kind]),
      );
    return pick(pairs);
  }
}
