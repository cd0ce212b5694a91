// Builds the client. Angular puts all that the sign-in form needs into one file only if it is told so
// here, and dozens of small ones take long on a slow network.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = '1';
process.argv[2] = 'build';
await import('../node_modules/@angular/cli/bin/ng.js');
