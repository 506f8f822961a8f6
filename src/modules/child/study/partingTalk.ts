/*
 * Turns one configured line of talk, its picture and the child's name into the data of a confidant
 * dialogue.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { VexaPath } from '@/config/VexaPath';
import { CONFIDANT_TALK_EVENT, CONFIDANT_WOMEN_TALK_TYPE } from '@/core/enum/ConfidantEnum';
import { ConfidantData } from '@/static_data/ConfidantData';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';
import { nameOf } from '../kidLook';

/** Dialogue of the first teacher at the end of the attribute lessons. */
export function partingTalk(child: ChildData): ConfidantData {
  // If no line matches, the fallbacks below give empty words and an empty picture name.
  const line = StaticData.instance.womenTalkJson.getTalksByDearAndTypeAndSendTo(
    0,
    CONFIDANT_WOMEN_TALK_TYPE.TYPE_8,
    0,
  );
  const words = line?.Content[0].content ?? '';
  // `replace` with a text pattern fills in just the first "XX". The name comes from a function, so
  // a "$" in it is not read as a replacement pattern.
  return Object.assign(new ConfidantData(), {
    name: getText('wifeandson.city.teacher1'),
    filePath: VexaPath.GENERAL_IMG + withoutExtension(line?.gicon ?? ''),
    talkDesc: words.replace('XX', () => plainText(nameOf(child))),
    talkEvent: CONFIDANT_TALK_EVENT.CHILD_TO_SECTION_FOUR,
  });
}
