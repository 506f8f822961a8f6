import { Button } from '@/engine';
import { CorpBattleSettingLimitView } from '@/modules/crops/battle/CorpBattleSettingLimitView';
import {
  CellSelection,
  DialogFrame,
  Dim,
  Divider,
  GoldButton,
  GreenButton,
  HeadFrame,
  InputBox,
  StepButton,
  Text,
} from '@/theme';

/** Posts from the leader down, with the quality that gives each its colour. */
const POSTS = [
  ['军团长', 7],
  ['副团长', 6],
  ['都军', 6],
  ['万夫长', 5],
  ['千夫长', 4],
  ['百夫长', 3],
  ['伍长', 2],
  ['普通', 1],
] as const;

/** Form that sets who may join battles; the faces of excluded posts are dark. */
export default (
  <node name="corp_battle_setting_limit_ui" size="full" active={false}>
    <CorpBattleSettingLimitView />
    <Dim />
    <DialogFrame name="bg" title="#corp.battle.limit.title#" size={[664, 400]} onClose="close">
      <Text text="#corp.battle.limit.level#" size={22} align="left" x={-290} y={118} />
      <StepButton part="stepMinus" click="onReduce" x={-98} y={118} />
      <InputBox
        name="level"
        kind="number"
        size={[120, 44]}
        maxLength={3}
        align="center"
        ended="onLevel"
        x={-8}
        y={118}
      />
      <StepButton part="stepPlus" click="onAdd" x={82} y={118} />
      <Divider width={590} y={78} />
      <Text text="#corp.battle.limit.post#" size={22} align="left" x={-290} y={48} />
      <Text name="position" size={22} align="left" x={-160} y={48} />
      <node name="posts">
        {POSTS.map(([name, quality], post) => (
          <node name={`${post}`} size={[72, 96]} x={-263 + post * 75} y={-26}>
            <HeadFrame
              name="head"
              size={64}
              quality={quality}
              picture={`ui/scenes/corps/post/${post}`}
              y={12}
            >
              <CellSelection name="selection" size={64} />
            </HeadFrame>
            <Text text={name} size={18} y={-36} />
            <Button click={`onPost:${post}`} />
          </node>
        ))}
      </node>
      <GreenButton text="#9#" x={-110} y={-142} click="close" />
      <GoldButton text="#8#" x={110} y={-142} click="onSure" />
    </DialogFrame>
  </node>
);
