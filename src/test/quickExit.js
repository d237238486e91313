// Jest kills a worker that isn't gone within half a second, and Node takes longer to free a large heap piece by
// piece. This runs only once nothing is left to wait for, so an open handle is still told of.
process.on('exit', (code) => process.exit(code));
