import { DAMAGE_TYPE } from '@/core/enum/TypeEnum';

/** A skill with a row of its own for each of its levels; the rows have following ids. */
export interface GradedSkill {
  firstId: number;
  name: string;
  kind: DAMAGE_TYPE;
  picture: string;
  /** What each level adds to the number in the tooltip, which stands there as "#". */
  step: number;
  tooltip: string;
}

export const SKILL_LEVELS = 5;

/** The military books, in their order: name | kind | picture | step | tooltip. */
const BOOK_SKILLS = `
兵贵神速 | FIGHT_METHOD | rally | 4 | 其疾如风，侵掠如火：前两回合我军全体攻击提高#%。
虎韬龙韬 | ASSIST | guard | 3 | 将以诚信为本，士卒同心：我军全体受到的伤害降低#%。
柔能制刚 | ASSIST | heal | 2 | 端末未见，人莫能知：每回合结束时，我军全体恢复#%的伤兵。
`;

/** Three for each elite force, in the order of the forces. */
const FORCE_SKILLS = `
白羽护主 | ASSIST | guard | 4 | 寸步不离主将左右，主将受到的伤害降低#%。
长枪如林 | PHYSICS | slash | 4 | 结枪阵以待，对骑兵的伤害提高#%。
临阵不退 | PHYSICS | rally | 5 | 兵力不足一半时，攻击提高#%。
飞崖突袭 | PHYSICS | clash | 4 | 攀崖越涧，直取中军：对后排的伤害提高#%。
南中毒弩 | STRATEGY | poison | 2 | 箭头淬毒，目标每回合损失#%的兵力。
如履平地 | ASSIST | guard | 3 | 山林出没无踪，闪避提高#%。
丹阳劲勇 | PHYSICS | slash | 4 | 俗好武习战，对前排的伤害提高#%。
负险而守 | ASSIST | guard | 4 | 据山险而战，防御提高#%。
愈战愈勇 | PHYSICS | rally | 2 | 每过一回合，攻击提高#%。
左右解烦 | ASSIST | guard | 3 | 左右两部互为援应，相邻友军受到的伤害降低#%。
劲弩连发 | FIGHT_METHOD | volley | 4 | 万弩齐张，战法伤害提高#%。
宿卫亲军 | STRATEGY | guard | 4 | 久随吴侯，见惯奇谋：受到的谋略伤害降低#%。
虎豹骋锋 | PHYSICS | clash | 5 | 天下骁锐一往无前，首回合伤害提高#%。
百人之将 | PHYSICS | rally | 3 | 人人可为百夫长，暴击提高#%。
铁甲重骑 | ASSIST | guard | 3 | 人马俱甲，受到的物理伤害降低#%。
黄天余勇 | PHYSICS | slash | 4 | 昔日黄巾，今朝劲旅：反击提高#%。
悍不畏死 | ASSIST | rally | 5 | 兵力越少，防御越强，最多提高#%。
且耕且战 | ASSIST | heal | 2 | 屯田自给，每回合恢复#%的伤兵。
陷阵先登 | PHYSICS | clash | 5 | 所向披靡，无视目标#%的防御。
铠甲精练 | ASSIST | guard | 4 | 铠甲斗具皆精练齐整，防御提高#%。
每战必克 | PHYSICS | rally | 3 | 击溃一支敌军后，伤害提高#%。
强弩伏射 | FIGHT_METHOD | volley | 4 | 伏于盾下，俟敌近而齐发：首轮伤害提高#%。
千弩破骑 | FIGHT_METHOD | volley | 5 | 专破铁骑，对骑兵的伤害提高#%。
死士无还 | PHYSICS | slash | 4 | 有进无退，伤害提高#%，但不再恢复伤兵。
`;

function read(lines: string, firstId: number): GradedSkill[] {
  return lines
    .trim()
    .split('\n')
    .map((line, index) => {
      const [name, kind, picture, step, tooltip] = line.split(' | ');
      return {
        firstId: firstId + index * SKILL_LEVELS,
        name,
        kind: DAMAGE_TYPE[kind as keyof typeof DAMAGE_TYPE],
        picture,
        step: Number(step),
        tooltip,
      };
    });
}

export const bookSkills = read(BOOK_SKILLS, 101);
export const forceSkills = read(FORCE_SKILLS, 201);

/** The ids of a skill's rows, from the first level on. */
export const rowIdsOf = ({ firstId }: GradedSkill): number[] =>
  Array.from({ length: SKILL_LEVELS }, (_, index) => firstId + index);
