/*
 * Draws one step of a weapon skill, with name and level above a well of text.
 */
import { GeneralWeaponSkillItem } from '@/modules/general/weapon/GeneralWeaponSkillItem';
import { INK, Rich, Text, Well } from '@/theme';

const WIDTH = 480;

/**
 * Anchored at the top, so children count downwards from 0: the title line lies at -20, and the
 * well fills -40 to -120.
 */
export default (
  <node name="GeneralWeaponSkillItem" size={[WIDTH, 120]} anchor={[0.5, 1]}>
    <GeneralWeaponSkillItem />
    <Text name="lbName" size={24} color={INK.gold} align="left" x={-WIDTH / 2 + 6} y={-20} />
    <Text name="lbLv" size={20} color={INK.loss} align="right" x={WIDTH / 2 - 6} y={-20} />
    <Well name="descContent" size={[WIDTH, 80]} anchor={[0.5, 1]} y={-40}>
      <Rich
        name="rb"
        size={21}
        width={WIDTH - 32}
        lineHeight={30}
        align="left"
        x={16 - WIDTH / 2}
        y={-40}
      />
    </Well>
  </node>
);
