import { BlockInput } from '@/engine';
import { GeneralRapidDrillHelpPopView } from '@/modules/general/drill/GeneralRapidDrillHelpPopView';
import { DialogFrame, Dim, GreenButton, Heading, PictureFrame, Text } from '@/theme';

const WIDTH = 640;
const RULES = [
  ['训练', '武将入训练位后，每时每刻都在增长经验。训练模式随主公等级与VIP等级提升。'],
  ['转生', '武将在60级时再升一级便会转生：重回1级，所学不失，等级上限提高5级，直至主公等级。'],
  ['升级', '战功可抵经验，助武将立即升级；黄金也可买一级，越买越贵。快速训练一次走完多级与转生。'],
] as const;
const STEP = 106;

export default (
  <node name="general_rapid_drill_help_view" size="full">
    <GeneralRapidDrillHelpPopView />
    <BlockInput />
    <Dim />
    <DialogFrame name="container" size={[720, 620]} title="训练说明" close={null}>
      <PictureFrame size={[WIDTH + 16, 154]} picture="ui/scenes/drill/help" y={186} />
      {RULES.map(([title, text], index) => (
        <node y={82 - index * STEP}>
          <Heading text={title} width={WIDTH} />
          <Text
            text={text}
            width={WIDTH - 32}
            lineHeight={30}
            align="left"
            x={16 - WIDTH / 2}
            y={-48}
          />
        </node>
      ))}
      <GreenButton name="btnCancel" text="知道了" y={-262} />
    </DialogFrame>
  </node>
);
