import { PushGiftBtn } from '@/modules/push_gift/PushGiftBtn';
import { PushGiftMenu } from '@/modules/push_gift/PushGiftMenu';
import { Chip, RoundButton, Text } from '@/theme';

const BUTTONS = [
  ['levelPushGiftBtn', '金条', 'red', 13],
  ['rulePushGiftBtn', '虎符', 'purple', -35],
] as const;

/** Two discs at the left edge of the screen, each with the time that is left beside it. */
export default (
  <node name="push_gift_menu">
    <PushGiftMenu />
    {BUTTONS.map(([name, sign, colour, y]) => (
      <RoundButton name={name} colour={colour} radius={23} icon={sign} y={y}>
        <PushGiftBtn />
        <Chip size={[128, 30]} x={92} />
        <Text name="time" size={19} width={120} shrink x={92} />
      </RoundButton>
    ))}
  </node>
);
