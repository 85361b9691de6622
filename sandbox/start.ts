import { startServer } from './server';

// PORT and HOST say where to listen; DELAY holds every answer back by so many milliseconds, to see the loaders.
const port = Number(process.env.PORT || 4000);
startServer({ port, host: process.env.HOST, delay: Number(process.env.DELAY || 0) }).catch(
  (error: NodeJS.ErrnoException) => {
    const taken = error.code === 'EADDRINUSE';
    console.error(taken ? `Port ${port} is in use. Choose another: PORT=${port + 1} npm start` : error);
    process.exit(1);
  },
);
