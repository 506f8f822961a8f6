import type { List } from '../paint/List';

/** The smithy. */
export default { pictures: { 'ui/scenes/smithy': ['{forge,glow,spark}'] } } satisfies List;
