import { PushGiftBtn } from '@/modules/push_gift/PushGiftBtn';
import { PushGiftMenu } from '@/modules/push_gift/PushGiftMenu';
import { Chip, RoundButton, Text } from '@/theme';

const BUTTONS = [
  ['levelPushGiftBtn', '礼包', 'red', 13],
  ['rulePushGiftBtn', '霸主', 'purple', -35],
] as const;

/** Two discs at the left edge of the screen, each with the time that is left beside it. */
export default (
  <node name="push_gift_menu">
    <PushGiftMenu />
    {BUTTONS.map(([name, sign, colour, y]) => (
      <RoundButton name={name} colour={colour} radius={23} icon={sign} y={y}>
        <PushGiftBtn />
        <Chip size={[118, 28]} x={86} />
        <Text name="time" size={18} width={104} shrink x={86} />
      </RoundButton>
    ))}
  </node>
);
