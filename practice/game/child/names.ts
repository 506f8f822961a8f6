/*
 * Picks a child's name at random from one of two fixed lists, chosen by sex, leaving out the names
 * that its siblings already have.
 */
import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { draw } from '../dice';

const GIRLS = `
云芽 云舒 云霁 青禾 采薇 静姝 清扬 舜华 桃夭 白露 初雪 谷雨 知微 若水
怀玉 素心 芸香 兰因 杜若 江离 辛夷 摇光 扶桑 望舒 晚晴 听雪 拂柳 折梅
照水 弄墨 思齐 令仪 徽音 柔嘉 德音 燕婉 绿衣 葛覃 卷耳 采苹 甘棠 琼琚
佩玖 舒窈 明河 冬青 青鸾 锦书 尺素 云笺 红豆 朱砂 青黛 半夏 紫苏 连翘
忍冬 佩兰 茯苓 白芷 阿蘅 阿荇 小满 银杏 团圆 拾花 逐月 点绛 飞絮 鸣玉
春酒 秋水 南枝 归燕 问梅 待月 木樨 莲子 青团 雀儿`;
const BOYS = `
云澜 云舟 云禾 云岸 鹿鸣 怀远 定边 长风 承志 守拙 守一 知止 明远 致远
景行 维桢 维城 于野 抱朴 抱石 砺锋 铁衣 披云 望岳 观澜 济川 伏波 安澜
靖远 平川 若谷 如松 乘风 凌霄 穿云 逐日 星野 南星 长庚 启明 天枢 开阳
北辰 青锋 青阳 朱明 玄英 寒松 冬藏 大禾 石头 虎头 延年 千秋 长乐 未央
无恙 安世 定国 胜之 破浪 渡河 听涛 策马 解甲 归田 弄潮 拾戈 止戈 听松
问渠 耕云 砚秋 磨剑 小戟 阿盾 竹马 栗子 铜锤 麦冬`;

/** Random name that no sibling has. */
export function nameFor(sex: CHILD_SEX_TYPE, siblings: readonly { name: string }[]): string {
  // The lists start with a line break, so without trim() the split would yield an empty string as
  // the first name.
  const names = (sex === CHILD_SEX_TYPE.FEMALE ? GIRLS : BOYS).trim().split(/\s+/);
  const free = names.filter((name) => !siblings.some((child) => child.name === name));
  return draw(free, 1)[0];
}
