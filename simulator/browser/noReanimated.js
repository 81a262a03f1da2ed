// Stands in for the optional library that gestures look for; see metro.config.js.
module.exports = undefined;
