// Since version 25, Node.js has a storage of its own, which would take the place of the browser's.
const hasStorage = Number(process.versions.node.split('.')[0]) >= 25;

// As in the browser tests: a moment is another day elsewhere.
process.env.TZ = 'Europe/Paris';

// For the unit tests of the application too. A busy machine takes its time, which is no fault.
export default {
  test: {
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // Test files share a window: what one sets for itself is gone for the next.
    unstubGlobals: true,
    execArgv: hasStorage ? ['--no-experimental-webstorage'] : [],
  },
};
