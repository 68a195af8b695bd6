import './afterEngine.ts';
