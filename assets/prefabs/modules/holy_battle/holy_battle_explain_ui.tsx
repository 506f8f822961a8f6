/*
 * Lays out the help window of the holy battle, with six texts that `HolyBattleExplainView` finds
 * by path, so those paths hold only while `HelpBoard` puts its children under
 * `panel/scroll/view/content`.
 */
import { HelpBoard, HelpText } from '@/core/common/HelpFrame';
import { HolyBattleExplainView } from '@/modules/holy_battle/HolyBattleExplainView';
import { Dim } from '@/theme';

const TIPS = [0, 1, 2, 3, 4, 5].map((tip) => `lblTips${tip}`);

export default (
  <node name="holy_battle_explain_ui" size="full">
    <HolyBattleExplainView _lblTips={TIPS.map((tip) => `panel/scroll/view/content/${tip}`)} />
    <Dim />
    <HelpBoard title="#60149#" onClose="onClickClose">
      {TIPS.map((tip) => (
        <HelpText name={tip} />
      ))}
    </HelpBoard>
  </node>
);
