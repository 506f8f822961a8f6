import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { Game } from './game/Game';
import { builtPage, livePage } from './page';
import { WebServices } from './web/WebServices';

const HOST = '127.0.0.1';

export interface Practice {
  /** The page to open; web services and game socket are found there, too. */
  readonly address: string;
  readonly game: Game;
  close(): Promise<void>;
}

/**
 * Starts a server with everything that the client needs: page, web services, game and battle reports.
 * Port 0 is any free one; another one that is taken gives way to the next free one.
 */
export async function startPractice({ port = 0, isLive = false } = {}): Promise<Practice> {
  const game = await Game.open();
  const services = await WebServices.open(game);
  const server = createServer();
  const page = isLive ? await livePage(server) : builtPage;
  server.on('request', async (request, response) => {
    try {
      if (!(await services.receive(request, response))) page.show(request, response);
    } catch (error) {
      console.error(request.url, error);
      response.writeHead(500).end();
    }
  });

  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    // The live page has a link of its own.
    if (request.headers['sec-websocket-protocol']) return;
    const address = `http://${request.headers.host}`;
    if (!URL.canParse(address)) {
      socket.destroy();
      return;
    }
    const { hostname } = new URL(address);
    sockets.handleUpgrade(request, socket, head, (link) => game.receive(link, hostname));
  });

  const address = `http://localhost:${await listen(server, port)}`;
  return {
    address,
    game,
    async close() {
      for (const link of sockets.clients) link.terminate();
      game.close();
      await page.close();
      server.close();
      server.closeAllConnections();
      await once(server, 'close');
    },
  };
}

async function listen(server: Server, port: number): Promise<number> {
  try {
    await once(server.listen(port, HOST), 'listening');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return listen(server, port + 1);
  }
  return (server.address() as AddressInfo).port;
}
