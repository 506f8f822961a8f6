/*
 * Shows one legion in a dialog before the player applies: banner on the left, facts, declaration
 * and entry limit on the right, and the apply button below. LegionJoinPopView sits on the root,
 * and closing runs disposeSelf. The value texts carry no content here, only the node names by
 * which they can be found.
 */
import { Banner } from '@/modules/new_world/legion/Banner';
import { Emblem } from '@/modules/new_world/legion/Emblem';
import { LegionJoinPopView } from '@/modules/new_world/legion/LegionJoinPopView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Heading,
  Note,
  Rich,
  RoundButton,
  ScrollArea,
  Stripe,
  Text,
  Title,
} from '@/theme';

/**
 * Width of the right column. Centred on 126 it spans -84 to 336, so the legion's name starts on
 * its left edge.
 */
const WIDTH = 420;
/**
 * Node name of the value and its caption. The lines stand 36 apart at 132, 96, 60 and 24; a fifth
 * would fall at -12, onto the declaration heading at -16.
 */
const FACTS = [
  ['lb_leader_name', '#legion.join.leader#'],
  ['lb_rank', '#legion.join.rank#'],
  ['lb_member', '#legion.join.members#'],
  ['lb_lv', '#legion.join.level#'],
] as const;

/**
 * FACTS is mapped twice: captions and stripes sit in an unnamed node moved by 126, the values
 * directly in infoBox. Captions start at 126 + 12 - 210 = -72 and values end at 324, both 12
 * inside the column.
 */
export default (
  <node name="legion_join_pop_ui" size="full">
    <LegionJoinPopView />
    <Dim />
    <DialogFrame
      name="container"
      size={[760, 500]}
      title="#legion.join.title#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node name="infoBox">
        <Banner name="banner" scale={1.3} x={-238} y={6}>
          <Emblem y={72} />
        </Banner>
        <node x={126}>
          {FACTS.map(([, caption], index) => (
            <node y={132 - index * 36}>
              {index % 2 === 0 && <Stripe size={[WIDTH, 35]} />}
              <Note text={caption} align="left" x={12 - WIDTH / 2} />
            </node>
          ))}
        </node>
        <Title name="lb_legion_name" size={36} align="left" width={330} x={-84} y={182} />
        {FACTS.map(([name], index) => (
          <Text name={name} align="right" width={260} shrink x={324} y={132 - index * 36} />
        ))}
        <RoundButton
          name="btn_mail"
          colour="green"
          radius={24}
          icon="信"
          click="onMail"
          x={308}
          y={182}
        />
        <Heading text="#legion.info.declaration#" width={WIDTH} x={126} y={-16} />
        <ScrollArea name="words" size={[WIDTH, 92]} x={126} y={-84}>
          <Rich
            name="rt_declaration"
            width={WIDTH - 24}
            lineHeight={30}
            align="left"
            x={12 - WIDTH / 2}
          />
        </ScrollArea>
        <Rich name="rt_limit" width={WIDTH} lineHeight={28} x={126} y={-150} />
      </node>
      <GoldButton
        name="join_btn"
        text="#legion.join.apply#"
        size={[220, 58]}
        click="onJoin"
        x={126}
        y={-200}
      />
    </DialogFrame>
  </node>
);
