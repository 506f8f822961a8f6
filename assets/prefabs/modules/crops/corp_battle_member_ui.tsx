/*
 * Lays out a tappable figure with a name across it; root and face share one size, and the picture
 * is still empty.
 */
import { Button, Label } from '@/engine';
import { CorpBattleSignInMemberItemView } from '@/modules/crops/battle/CorpBattleSignInMemberItemView';
import { Pic } from '@/theme/Pic';

const SIZE = [50, 128] as const;

export default (
  <node name="corp_battle_member_ui" size={SIZE}>
    <CorpBattleSignInMemberItemView />
    <Pic name="face" path="" size={SIZE} />
    <node name="name" y={-10}>
      <Label fontSize={20} lineHeight={22} />
    </node>
    <Button click="onTap" pressScale={1} />
  </node>
);
