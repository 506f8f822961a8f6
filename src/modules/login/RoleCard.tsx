/*
 * Builds a card whose height grows with the number of its values. Positions count from the middle
 * of the card, so the portrait and its ornaments keep their distance from the top edge, and the
 * values theirs from the bottom edge. The node names matter: the row's component looks up its
 * parts by them.
 */
import { Picture, type PrefabContent } from '@/engine';
import { INK, Note, Part, Text, Title, Well } from '@/theme';

interface RoleCardProps {
  name: string;
  /** The names of the values; each has a second text, with the value itself, named with a "2" behind. */
  values: readonly string[];
  /** The row's component. */
  children: PrefabContent;
}

const WIDTH = 232;
const LINE = 30;

/** Card of a role: portrait, name, country and values. */
export function RoleCard({ name, values, children }: RoleCardProps) {
  // Two values give a room of 80, a height of 410 and a portrait centred at 47.
  const room = values.length * LINE + 20;
  const height = 330 + room;
  const portrait = height / 2 - 158;
  return (
    <node name={name} size={[WIDTH, height]}>
      {children}
      <Part part="ui/kit/cardSelected" name="selected" size="full" active={false} />
      <Part part="ui/kit/panelPlain" size="full" />
      {['ui_figure1', 'ui_figure2'].map((figure, index) => (
        <node name={figure} size={[204, 276]} y={portrait}>
          <Picture sizing="custom" path={`images/General/${index ? 'lord_1' : 'lord_0'}_large`} />
        </node>
      ))}
      <Part part="ui/kit/pictureFrame" size={[216, 288]} y={portrait} />
      <node name="country" size={[42, 56]} x={-76} y={portrait + 104}>
        <Picture sizing="custom" />
      </node>
      <Part part="ui/kit/goldTag" name="is_default" size={[58, 28]} x={70} y={portrait + 122}>
        <Text text="默认" size={18} color={0x5a2d10} />
      </Part>
      <Part part="ui/kit/toastBand" size={[204, 42]} y={portrait - 112} />
      <Title name="role_name" size={28} width={200} y={portrait - 112} />
      <Well size={[208, room]} y={room / 2 + 10 - height / 2} />
      {values.map((value, index) => {
        // Middle of the line. With two values the lines lie at -140 and -170, inside the well,
        // which reaches from -115 down to -195.
        const y = room - LINE / 2 - index * LINE - height / 2;
        return (
          <>
            <Note name={value} align="left" x={-92} y={y} />
            <Text name={`${value}2`} color={INK.gold} align="right" x={92} y={y} />
          </>
        );
      })}
    </node>
  );
}
