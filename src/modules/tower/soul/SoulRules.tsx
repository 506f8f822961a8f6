/*
 * Stacks the rule texts in a scroll area, each 16 narrower than the area itself.
 */
import { ScrollArea, Text } from '@/theme';
import type { Place } from '@/theme/place';

/**
 * Shown in this order, each wrapped in # signs.
 */
const RULES = ['40007', '40008', '40009', '40010', '40011'];

/** The rules of the souls, line by line. */
export const SoulRules = ({
  width,
  height,
  ...place
}: Place & { width: number; height: number }) => (
  <ScrollArea size={[width, height]} spacing={12} {...place}>
    {RULES.map((rule) => (
      <Text text={`#${rule}#`} width={width - 16} lineHeight={30} align="left" x={8 - width / 2} />
    ))}
  </ScrollArea>
);
