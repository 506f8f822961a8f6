import { Align } from '@/engine';
import { EightTroopsMapUIView } from '@/modules/eight_troops/EightTroopsMapUIView';
import { SignButton } from '@/modules/main_city/SignButton';
import { Part, RoundButton } from '@/theme';

/** Buttons from right to left. */
const BUTTONS = [
  ['reset', '重置', '重置', 'onReset'],
  ['reward', '奖励', '奖励', 'onReward'],
  ['strategy', '兵书', '计策', 'onStrategy'],
  ['general', '武将', '武将', 'onGeneral'],
] as const;

/** Buttons over the map, which gets all other touches. */
export default (
  <node name="eight_troops_map_ui_view" size="full">
    <EightTroopsMapUIView />
    <RoundButton
      name="explain"
      colour="bronze"
      radius={29}
      icon="说明"
      caption="说明"
      click="onExplain"
    >
      <Align right={13} top={69} />
    </RoundButton>
    <RoundButton
      name="notice"
      colour="purple"
      radius={29}
      icon="八卦"
      caption="#50101#"
      click="onNotice"
    >
      <Align right={13} top={153} />
    </RoundButton>
    <RoundButton name="rank" colour="blue" radius={29} icon="排行" caption="#50100#" click="onRank">
      <Align right={13} top={237} />
    </RoundButton>
    <RoundButton name="chat" colour="dark" radius={26} icon="聊天" click="onChat">
      <Align left={22} bottom={22} />
    </RoundButton>
    <Part part="ui/kit/menuBoard" name="board" size={[530, 84]} anchor={[1, 0]}>
      <Align right={0} bottom={0} />
    </Part>
    <node name="btn_layout" size={[340, 50]}>
      <Align right={160} bottom={25} />
      {BUTTONS.map(([name, sign, caption, click], index) => (
        <SignButton name={name} sign={sign} caption={caption} click={click} x={130 - index * 86} />
      ))}
    </node>
    <RoundButton name="quit" colour="red" radius={58} icon="主城" caption="主城" click="onQuit">
      <Align right={4} bottom={4} />
    </RoundButton>
  </node>
);
