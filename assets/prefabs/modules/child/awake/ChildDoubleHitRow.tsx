import { INK, Part, Rich, Text } from '@/theme';

const SIZE = [640, 44] as const;

/** A chain of events, and what it earns. */
export default (
  <Part part="ui/kit/listRow" name="ChildDoubleHitRow" size={SIZE}>
    <Part part="ui/kit/listRowSelected" name="selected" size={SIZE} active={false} />
    <Text name="events" align="left" x={-304} />
    <Rich name="reward" color={INK.gold} align="right" x={304} />
  </Part>
);
