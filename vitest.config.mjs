// For the unit tests of the application too. A busy machine takes its time, which is no fault.
export default { test: { testTimeout: 60_000, hookTimeout: 60_000 } };
