/*
 * Lays out one line of the ship log as rich text that wraps at a fixed width.
 */
import { Rich } from '@/theme';

const WIDTH = 234;

/**
 * The text starts at -117, half its width to the left, which centres the block on its node.
 */
export default <Rich name="log_item" align="left" width={WIDTH} lineHeight={28} x={-WIDTH / 2} />;
