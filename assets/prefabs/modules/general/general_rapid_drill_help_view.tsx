/*
 * Shows the training help: a picture followed by one titled section for each entry of RULES, on a
 * board whose close button is named btnCancel.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { GeneralRapidDrillHelpPopView } from '@/modules/general/drill/GeneralRapidDrillHelpPopView';
import { Dim, PictureFrame } from '@/theme';

/**
 * Title and text pairs in display order. The figures, such as level 60, are fixed wording and must
 * be edited by hand.
 */
const RULES = [
  ['训练', '武将入训练位后，每时每刻都在增长经验。训练模式随主公等级与VIP等级提升。'],
  ['转生', '武将在60级时再升一级便会转生：重回1级，所学不失，等级上限提高5级，直至主公等级。'],
  ['升级', '战功可抵经验，助武将立即升级；黄金也可买一级，越买越贵。快速训练一次走完多级与转生。'],
] as const;

export default (
  <node name="general_rapid_drill_help_view" size="full">
    <GeneralRapidDrillHelpPopView />
    <Dim />
    <HelpBoard name="container" title="训练说明" close="btnCancel">
      <PictureFrame size={[656, 154]} picture="ui/scenes/drill/help" />
      {RULES.map(([title, text]) => (
        <HelpSection title={title} texts={[text]} />
      ))}
    </HelpBoard>
  </node>
);
