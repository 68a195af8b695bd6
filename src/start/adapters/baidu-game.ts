import './beforeEngine.ts';
