import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_PlayJarInfo } from '@/network/protocol/ProtocolJar';
import { feature } from '../feature';

/** The game of the jars. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_PLAY_JAR_INFO, () =>
    send(Protocol.S_2_C_PLAY_JAR_INFO, { ...new Protocol_S2C_PlayJarInfo(), hitCount: 5 }),
  );
});
