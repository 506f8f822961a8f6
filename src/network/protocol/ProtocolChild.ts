/*
 * Declares the layouts of the messages about a child: schooling, awakening, city life and the
 * purple line. Each class hands its message name to ppclass and lists its fields as descriptors,
 * so the order and width of the fields are the layout and there is no other logic here. Requests
 * (C2S) mostly name the child by pos, and the replies (S2C) mostly repeat it. GeneralSchoolChild
 * is the full record, shared by the list of children and the reply for a single child. A
 * variable-length list or name follows a count() field, while a list given a size has its length
 * fixed by that size.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  double,
  int,
  list,
  object,
  objects,
  ppclass,
  short,
  text,
  ushort,
} from './ProtocolBase';

// Children: school, awakening, their city and the purple line.

export class GeneralSchoolChild {
  /**
   * Counts the text on the next line, so the two must stay adjacent and in this order; the limit
   * given to text bounds the name.
   */
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  /**
   * A char here, while the requests and most replies carry pos as an int; the same value has two
   * widths, so this line cannot be copied into them or the reverse.
   */
  pos = char();
  sex = char(); // CHILD_SEX_TYPE of the child
  characterId = int();
  hobbyId = int();
  teacherId = int();
  /**
   * Three values and then their three increases, in the order leader, attack, mentality. The
   * old-info and purple-line replies use the same order, which makes a field-by-field comparison
   * possible.
   */
  leader = double();
  attack = double();
  mentality = double();
  leaderIncrease = double();
  attackIncrease = double();
  mentalityIncrease = double();
  trainNum = int();
  stage = int(); // the child's section, CHILD_SECTION ZERO to FOURTEEN (stored as section)
  generalId = int();
  occupationId = int();
  skillId = int();
  oldOccupationId = int();
  oldSkillId = int();
  /**
   * Test for a value of 1 or more, not for non-zero: 0 and negative values both mean the child is
   * born.
   */
  birthTime = int(); // seconds until birth: 1 or more means the child is not born
  lockTime = int(); // the lock state: 0 free, any other value locked
  awakeSoldierNums = int();
  weaponId = int(); // exclusive-weapon id given on the purple line, 0 when none
  /**
   * The bits combine, so test them with a bitwise and, not with equality: 12 is 4 + 8, awakened
   * and re-awakened, and 20 is 4 + 16, awakened with the red child out.
   */
  rebuildSign = int(); // flag bits: 4 awakened, 8 re-awakened, 16 red child out
}

export class Protocol_S2C_ChildCityStatus extends ppclass('S_2_C_GENERAL_SCHOOL_CHILDREN_INFO') {
  /**
   * Inside the initializer, count is the imported function, not the field being declared; the
   * field is reached only through the instance. The value it holds is the number of childs that
   * follow.
   */
  count = count(int());
  childs = objects(GeneralSchoolChild);
}

/**
 * Mixes both kinds of list: occupationId has four ints and needs no count, and the count placed
 * after it belongs to skillId alone.
 */
export class Protocol_S2C_RedChildPreview extends ppclass('S_2_C_RED_CHILD_PREVIEW_RETURN') {
  pos = int();
  occupationId = list(int, 4);
  count = count(int());
  skillId = list(int);
}

export class Protocol_C2S_RedChildPreview extends ppclass('C_2_S_REDCHILD_PREVIEW') {
  pos = int();
}

/**
 * Has no fields because it asks for all the children rather than one pos. The message of the same
 * name in the other direction is Protocol_S2C_ChildCityStatus, whose class name does not show the
 * link.
 */
export class Protocol_C2S_ChildGeneralSchoolChildrenInfo extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILDREN_INFO',
) {}

export class Protocol_C2S_GeneralSchoolChildInfo extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_INFO',
) {
  pos = int();
}

export class Protocol_S2C_GeneralSchoolChildInfo extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_INFO',
) {
  child = object(GeneralSchoolChild);
}

export class Protocol_C2S_GeneralSchoolChildCreate extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CREATE',
) {
  pos = int();
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_GeneralSchoolChildCreate extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CREATE',
) {
  /**
   * Here 0 is success, as in the rename reply, but the training reply uses 1, so one shared check
   * of ret would not serve them all.
   */
  ret = int(); // 0 success
  pos = int();
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_C2S_GeneralSchoolChildRename extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_RENAME',
) {
  pos = int();
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

/**
 * Unlike the create reply, this one returns no name; whoever handles it must take the accepted
 * name from the request or from another message.
 */
export class Protocol_S2C_GeneralSchoolChildRename extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_RENAME',
) {
  ret = int(); // 0 when accepted
  pos = int();
}

export class Protocol_C2S_GeneralSchoolChildName extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_NAME',
) {
  pos = int();
}

export class Protocol_S2C_GeneralSchoolChildName extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_NAME',
) {
  pos = int();
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_C2S_SchoolChildHead extends ppclass('C_2_S_GENERAL_SCHOOL_CHILD_HEAD') {
  pos = int();
  ident = int();
}

/**
 * Adds stage to what the request sent, so the reply tells which section of the child the chosen
 * ident belongs to.
 */
export class Protocol_S2C_SchoolChildHead extends ppclass('S_2_C_GENERAL_SCHOOL_CHILD_HEAD') {
  pos = int();
  stage = int();
  ident = int();
}

export class Protocol_C2S_GeneralSchoolChildTeacher extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_TEACHER',
) {
  pos = int();
  teacherId = int();
}

export class Protocol_C2S_GeneralSchoolChildBind extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_BIND',
) {
  pos = int();
}

export class Protocol_C2S_GeneralSchoolChildRebuild extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD',
) {
  pos = int();
  bAttri = int(); // the kind of re-study, CHILD_REBUILD_TYPE
}

export class Protocol_S2C_GeneralSchoolChildRebuild extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_REBUILD',
) {
  pos = int();
  generalId = int();
}

export class Protocol_C2S_GeneralSchoolChildRebuildStop extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP',
) {
  pos = int();
}

export class Protocol_S2C_GeneralSchoolProjectInfo extends ppclass(
  'S_2_C_GENERAL_SCHOOL_PROJECT_INFO',
) {
  teacherId = int();
  refreshNum = int();
  teachNum = int();
  tainNum = int();
  pos = int();
  useGodBless = int(); // whether the god's blessing is on (non-zero)
  /**
   * A plain int, not wrapped in count(), so it does not set the length of projects; that comes
   * from limits.MAX_TRAIN_PROJECT whatever is sent here.
   */
  count = int();
  projects = list(int, limits.MAX_TRAIN_PROJECT);
}

export class Protocol_C2S_SchoolProjectTrain extends ppclass('C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN') {
  pos = int();
  /**
   * Not to be confused with pos, which picks the child; this one picks an entry of projects, so
   * the last valid value is limits.MAX_TRAIN_PROJECT - 1.
   */
  projectPos = int(); // slot index of the chosen project, counted from 0
}

export class Protocol_S2C_SchoolProjectTrain extends ppclass('S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN') {
  /**
   * The opposite of the create and rename replies: 0 is not success here.
   */
  ret = int(); // 1 when the training succeeded
  teacherId = int();
  stage = int();
  pos = int();
}

export class Protocol_C2S_SchoolProjectRefresh extends ppclass(
  'C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH',
) {
  pos = int();
}

export class Protocol_C2S_SchoolUseGodBless extends ppclass('C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS') {
  pos = int();
  bUse = int(); // 1 switches the god's blessing on
}

export class Protocol_C2S_SchoolProjectTrainStage4 extends ppclass(
  'C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4',
) {
  pos = int();
  ident = int();
}

export class Protocol_C2S_GeneralSchoolChildAwakeInfo extends ppclass(
  'C_2_S_GENERAL_SCHOOL_AWAKE_INFO',
) {
  pos = int();
  refresh = int(); // 0 asks for the current awakening state
}

export class Protocol_S2C_GeneralSchoolChildAwakeInfo extends ppclass(
  'S_2_C_GENERAL_SCHOOL_AWAKE_INFO',
) {
  pos = int();
  awakeValue = int();
  refreshNum = int();
  tainNum = int();
  buyNum = int();
  eventId = int();
  /**
   * Plain number beside a list of fixed size: with hitNum 2, hitIndex still takes five ints. The
   * count and project pair below works the same way with three.
   */
  hitNum = short();
  hitIndex = list(int, 5);
  count = short();
  project = list(int, 3);
  skillId = int(); // negative: the special event; positive: a skill event; 0: none
  /**
   * The one real count in this message; it gives the length of hadSkill, the only list here
   * without a size of its own.
   */
  skillNum = count(short());
  hadSkill = list(int);
}

export class Protocol_C2S_GeneralSchoolAwakeTrain extends ppclass(
  'C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN',
) {
  pos = int();
  /**
   * The values 0 to 2 match the three entries of project in the awakening info, so this is a place
   * in that list and not an event id.
   */
  index = int(); // the chosen choice: 0 to 2 one of the offered events
}

export class Protocol_S2C_GeneralSchoolAwakeTrain extends ppclass(
  'S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN',
) {
  pos = int();
  index = int();
  eventId = int(); // greater than 0: a double hit happened
  specEvt = int(); // greater than 0: the id of the special event that happened
  bReturn = int();
}

export class Protocol_C2S_GeneralSchoolAwakeSkillChoose extends ppclass(
  'C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE',
) {
  pos = int();
  skillId = int();
}

export class Protocol_C2S_SchoolChildOldInfo extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_OLD_INFO',
) {
  pos = int();
}

export class Protocol_S2C_SchoolChildOldInfo extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_OLD_INFO',
) {
  /**
   * A char, as in GeneralSchoolChild, although the request for this message sends pos as an int.
   */
  pos = char();
  leader = double();
  attack = double();
  mentality = double();
  leaderIncrease = double();
  attackIncrease = double();
  mentalityIncrease = double();
}

export class Protocol_C2S_SchoolMakeGeneral extends ppclass('C_2_S_GENERAL_SCHOOL_MAKE_GENERAL') {
  pos = int();
  choose = int(); // a CHILD_STUDY_CHOICE
}

export class Protocol_S2C_SchoolWrongTip extends ppclass('S_2_C_GENERAL_SCHOOL_WRONG_TIP') {
  pos = int();
}

// City and purple line

export class Protocol_C2S_GeneralSchoolChildCityInfo extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO',
) {
  pos = int();
}

export class Protocol_S2C_GeneralSchoolChildCityInfo extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO',
) {
  pos = int();
  refreshCityNum = int();
  /**
   * Counts in the city messages are ints, while the purple-line lists further down use shorts; the
   * width is part of each layout and must not be evened out.
   */
  count = count(int());
  cityIds = list(int);
}

export class Protocol_C2S_GeneralSchoolChildCityRefresh extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH',
) {
  pos = int();
}

export class Protocol_C2S_GeneralSchoolChildCityChoose extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE',
) {
  pos = int();
  cityId = int();
}

export class Protocol_S2C_GeneralSchoolChildCityChoose extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE',
) {
  pos = int();
  cityId = int();
}

export class Protocol_S2C_GeneralSchoolChildCityStatus extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS',
) {
  pos = int();
  cityId = int();
  /**
   * Since counting starts at 0, the third quarter arrives as 2; add 1 before showing it as an
   * ordinal.
   */
  quarter = int(); // the current city quarter, counted from 0
  useOneKey = int();
}

export class Protocol_S2C_GeneralSchoolChildCityAchievement extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT',
) {
  pos = int();
  count = count(int());
  eventIds = list(int);
}

/**
 * The message of the same name in the other direction is
 * Protocol_S2C_GeneralSchoolChildCityAffair, not the AffairInfo class that shares this one's
 * ending.
 */
export class Protocol_C2S_GeneralSchoolChildCityAffairInfo extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR',
) {
  pos = int();
  affairType = int();
}

/**
 * Carries no pos, unlike its neighbours, so the message alone does not say which child gained the
 * value; the handler must know that from elsewhere.
 */
export class Protocol_S2C_GeneralSchoolChildCityAffair extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR',
) {
  affairAdd = int();
  affairType = int(); // the affair, the same REQUIREMENT_TYPE key as in the request
}

export class RedChildAffairInfo {
  valueType = int(); // a REQUIREMENT_TYPE key
  value = int();
}

export class Protocol_S2C_GeneralSchoolChildCityAffairInfo extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO',
) {
  pos = int();
  /**
   * Counts elements, not ints: 3 here means three pairs of valueType and value, six ints in all.
   */
  count = count(int());
  affairInfo = objects(RedChildAffairInfo); // the child's city values: each element's valueType
}

export class Protocol_C2S_GeneralSchoolChildCityTeach extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH',
) {
  pos = int();
  affairType = int();
}

export class Protocol_S2C_GeneralSchoolChildCityTeach extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH',
) {
  pos = int();
  affairType = int();
}

/**
 * Holds a single int, yet it is a class, so the entries of events are objects read through id,
 * whereas eventIds in the achievement message holds bare numbers.
 */
export class RedChildEvent {
  id = int();
}

export class Protocol_S2C_GeneralSchoolChildCityEvent extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT',
) {
  pos = int();
  count = count(int());
  events = objects(RedChildEvent);
}

export class Protocol_C2S_GeneralSchoolChildCityNextQuarter extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER',
) {
  pos = int();
}

export class Protocol_S2C_GeneralSchoolChildCityNextQuarter extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER',
) {
  pos = int();
  quarter = int(); // the child's city quarter after the step, counted from 0
}

export class Protocol_S2C_GeneralSchoolChildCitySkill extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL',
) {
  pos = int();
  count = count(int());
  skillIds = list(int);
}

export class Protocol_C2S_GeneralSchoolChildCitySelectSKill extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL',
) {
  pos = int();
  /**
   * A skill id as listed in skillIds, not a position in that list, unlike index in the awakening
   * training.
   */
  skillId = int();
}

export class Protocol_S2C_GeneralSchoolChildCitySelectSKill extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL',
) {
  pos = int();
  skillId = int();
}

export class Protocol_C2S_GeneralSchoolChildCitySearch extends ppclass(
  'C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH',
) {
  pos = int();
  status = int();
}

/**
 * One of two result messages for a city search: this one carries an ident and the next a skillId,
 * so a handler for searches has to cover both.
 */
export class Protocol_S2C_GeneralSchoolChildCitySearchReward extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD',
) {
  pos = int();
  ident = int();
}

export class Protocol_S2C_GeneralSchoolChildCitySearchSkill extends ppclass(
  'S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL',
) {
  pos = int();
  skillId = int();
}

export class Protocol_C2S_PurpleChildPoliticsInfo extends ppclass(
  'C_2_S_PURPLE_CHILD_POLITICS_INFO',
) {
  pos = int();
}

export class Protocol_S2C_PurpleChildPoliticsInfo extends ppclass(
  'S_2_C_PURPLE_CHILD_POLITICS_INFO',
) {
  pos = int();
  stage = int();
  trainNum = int();
  trainTotalNum = int();
  weaponId = int();
  weaponCd = int();
  /**
   * Compare with 0 as a range and not by equality, since a negative value also means that the next
   * dig is paid for.
   */
  searchNum = int(); // free digs left; at 0 or less a dig costs gold
  searchTotalNum = int();
  achievementTotalNum = int();
  soldierNum = int();
  leader = double();
  attack = double();
  mentality = double();
  leaderIncrease = double();
  attackIncrease = double();
  mentalityIncrease = double();
  /**
   * From here the seven values starting at soldierNum come again for the red side, in the same
   * order. Keep the two blocks parallel, or values of one side will be taken for the other.
   */
  redSoldierNum = int();
  redLeader = double();
  redAttack = double();
  redMentality = double();
  redLeaderIncrease = double();
  redAttackIncrease = double();
  redMentalityIncrease = double();
  skillNum = count(short());
  skillId = list(int);
}

export class Protocol_C2S_PurpleChildPoliticsDrill extends ppclass(
  'C_2_S_PURPLE_CHILD_POLITICS_DRILL',
) {
  pos = int();
  teacherId = int();
  attriType = int(); // the attribute drilled, CHILD_PURPLE_TRAIN_TYPE
}

/**
 * Three result messages go with a dig: a skill, a reward and, further down, an achievement. Each
 * repeats pos.
 */
export class Protocol_C2S_PurpleChildDig extends ppclass('C_2_S_PURPLE_CHILD_DIG') {
  pos = int();
}

export class Protocol_S2C_PurpleChildDigSkill extends ppclass('S_2_C_PURPLE_CHILD_DIG_SKILL') {
  pos = int();
  skillId = int();
}

export class Protocol_S2C_PurpleChildDigReward extends ppclass('S_2_C_PURPLE_CHILD_DIG_REWARD') {
  pos = int();
  ident = int();
}

export class Protocol_S2C_PurpleChildAchievementInfo extends ppclass(
  'S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO',
) {
  pos = int();
  num = count(short());
  id = list(int);
}

export class Protocol_S2C_PurpleChildDigAchievement extends ppclass(
  'S_2_C_PURPLE_CHILD_DIG_ACHIEVEMENT',
) {
  pos = int();
  id = int();
}

export class Protocol_C2S_PurpleChildCanSelectSkills extends ppclass(
  'C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS',
) {
  pos = int();
}

export class Protocol_S2C_PurpleChildCanSelectSkills extends ppclass(
  'S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS',
) {
  pos = int();
  num = count(short());
  skillId = list(int);
}

/**
 * Sends the skill and the weapon together; to change the weapon alone there is
 * Protocol_C2S_PurpleChildChangeWeapon.
 */
export class Protocol_C2S_PurpleChildSelectSkill extends ppclass(
  'C_2_S_PURPLE_CHILD_SELECT_SKILL',
) {
  pos = int();
  skillId = int();
  weaponId = int();
}

/**
 * The message name says CHILDREN here and in the two cooldown messages below, but CHILD in the
 * rest of the purple line. The string identifies the message, so keep it as spelled.
 */
export class Protocol_C2S_PurpleChildChangeWeapon extends ppclass(
  'C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON',
) {
  pos = int();
  weaponId = int();
}

export class Protocol_C2S_PurpleChildReduceCd extends ppclass('C_2_S_PURPLE_CHILDREN_REDUCE_CD') {
  pos = int();
}

/**
 * Confirms with pos alone and gives no remaining time; weaponCd comes in
 * Protocol_S2C_PurpleChildPoliticsInfo.
 */
export class Protocol_S2C_PurpleChildReduceCd extends ppclass('S_2_C_PURPLE_CHILDREN_REDUCE_CD') {
  pos = int();
}
