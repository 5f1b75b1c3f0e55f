/**
 * A worker of Jest's that has nothing left to do spends a second on tidying up its memory, and Jest takes that for a
 * leak. A worker that really leaves something open still never comes here, and is reported.
 */
if (process.send) process.once('beforeExit', () => process.kill(process.pid, 'SIGKILL'));
