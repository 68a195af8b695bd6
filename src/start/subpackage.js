// The runtime runs this script when it has loaded the subpackage.
console.log('loadSubpackage');
