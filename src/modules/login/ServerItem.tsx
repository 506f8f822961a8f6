import { Button } from '@/engine';
import { ListRow, Part, Text, Value } from '@/theme';
import type { Place } from '@/theme/place';
import { ServerItemView } from './ServerItemView';

/** A row with the name of a server and the level of the player's role there. */
export function ServerItem(place: Place) {
  return (
    <node size={[330, 64]} {...place}>
      <ServerItemView />
      <Button pressScale={0.97} />
      <ListRow name="Background" size={[330, 64]} />
      <Text name="name" size={22} align="left" x={-146} width={190} shrink />
      <Value name="level" align="right" x={146} />
      <Part part="ui/kit/goldTag" name="new" size={[48, 26]} x={-140} y={28} active={false}>
        <Text text="新" size={17} color={0x5a2d10} />
      </Part>
    </node>
  );
}
