// The runtime runs this when it has loaded the subpackage.
console.log('loadSubpackage');
