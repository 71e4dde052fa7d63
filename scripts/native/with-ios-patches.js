// Expo runs this when it generates the native projects. It mends faults of the installed packages on iPhones.
const { withPodfile } = require('expo/config-plugins');

/** Runs with each installation of the pods, because a new installation of the packages restores the original files. */
const patchFirst = `
system('node', File.join(__dir__, '..', 'scripts', 'native', 'patch-ios-packages.js')) or raise 'The packages were not patched'
`;

module.exports = (config) =>
  withPodfile(config, (project) => {
    if (!project.modResults.contents.includes(patchFirst)) project.modResults.contents += patchFirst;
    return project;
  });
