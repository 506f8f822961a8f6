import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { StaticData } from '@/static_data/StaticData';
import type { SupremacyTaskRow } from '@/static_data/SupremacyJson';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const GREEN = 0x00ff6c;
/** Stages whose functions also need the stages before them. */
const LATE_STAGES = [11, 12, 13];

/** The functions of the game that a stage opens, with the levels that they need; those of one level are told together. */
export function describeFunctions({ ident, Functions }: SupremacyTaskRow): string {
  const { types } = StaticData.instance;
  const rows = (Functions?.[0].Function ?? []).flatMap(
    ({ type }) => types.getTypesByKeyAndIdent(TypeXmlEnum.FUNCTION, type) ?? [],
  );
  if (rows.length === 0) {
    return '';
  }
  const [{ level }] = rows;
  return rows.every((row) => row.level === level)
    ? `${rows.map(({ name }) => name).join('、')}  ${levelNote(ident, level)}`
    : rows.map((row) => row.name + levelNote(ident, row.level)).join('、');
}

function levelNote(stage: number, level: number): string {
  const note = LATE_STAGES.includes(stage)
    ? getText('supremacy.notice.text_14', level)
    : `（${getText('bug.other17', level)}）`;
  return StringUtil.rich(note, GREEN);
}
