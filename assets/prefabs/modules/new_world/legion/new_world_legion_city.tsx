/*
 * Builds a member's card: framed head with flag, name and level, a message on paper and a mail
 * button, with LegionMemberCityInfo on the root.
 */
import { Sprite } from '@/engine';
import { LegionMemberCityInfo } from '@/modules/new_world/legion/LegionMemberCityInfo';
import {
  DialogFrame,
  Dim,
  GoldButton,
  HeadFrame,
  Heading,
  Note,
  ON_PAPER,
  Paper,
  Stripe,
  Text,
} from '@/theme';

/**
 * Node name and caption of the lines. The name goes to the Stripe, while the text inside is
 * rightLabel in both, so it can be told apart only through its parent.
 */
const LINES = [
  ['name', '#legion.member.name#'],
  ['level', '#legion.rank.level#'],
] as const;

/**
 * The lines stand 48 apart and are 42 high, leaving 6 between. msg_content is a sibling of the
 * Paper with the same centre, so it must come after it or the paper covers the message.
 */
export default (
  <node name="new_world_legion_city" size="full">
    <LegionMemberCityInfo />
    <Dim />
    <DialogFrame
      name="container"
      size={[620, 400]}
      title="#legion.card.title#"
      close="btn_close"
      onClose="disposeSelf"
    >
      <HeadFrame name="a168" size={150} quality={4} x={-196} y={60} />
      <node name="flag" size={[50, 72]} x={-252} y={108}>
        <Sprite sizing="custom" />
      </node>
      <node name="infoLayout" x={90} y={110}>
        {LINES.map(([name, caption], index) => (
          <Stripe name={name} size={[360, 42]} y={-48 * index}>
            <Note text={caption} align="left" x={-166} />
            <Text name="rightLabel" size={22} align="right" width={240} shrink x={166} />
          </Stripe>
        ))}
      </node>
      <Heading text="#legion.card.message#" width={360} x={90} y={12} />
      <Paper size={[360, 92]} x={90} y={-58} />
      <Text name="msg_content" {...ON_PAPER} width={320} lineHeight={30} x={90} y={-58} />
      <GoldButton
        name="btn_mail"
        text="#legion.card.mail#"
        size={[180, 56]}
        click="onMail"
        y={-150}
      />
    </DialogFrame>
  </node>
);
