const { default: Sequencer } = require('@jest/test-sequencer');

const isShare = ({ path }) => Number(/[\\/]shares[\\/]/.test(path));

/** A fresh clone knows no durations, and Jest would leave the shares of the walks for last: their files are tiny. */
module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).sort((one, other) => isShare(other) - isShare(one));
  }
};
